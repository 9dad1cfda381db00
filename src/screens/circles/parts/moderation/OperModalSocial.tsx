import { Pressable, StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { Icon, type IconName } from '@/ui/Icon';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '../records';
import type { Operation } from './useModeration';

type Props = {
  /** Nothing while the sheet is closed. */
  currentItem?: TopicRecord;
  /** The viewer's role in the post's circle. */
  user_type?: Id;
  hide: () => void;
  handleTopicSetX: (operation: Operation) => void;
};

/** What the viewer may do with a post: authors with their own, administrators with all. */
export function OperModalSocial({ currentItem, user_type, hide, handleTopicSetX }: Props) {
  const { is_self, audit_status, is_top, ispublish }: Partial<TopicRecord> = currentItem ?? {};
  const isOwn = isOne(is_self);
  const administers = isOne(user_type);
  const pinned = isOne(is_top);
  const shown = isOne(ispublish);
  const to = (operation: Operation) => () => handleTopicSetX(operation);
  return (
    <Sheet isShow={!!currentItem} onClose={hide} closesOutside>
      {isOwn && <Item icon="create-outline" title="编辑" onPress={to('edit')} />}
      {isOwn && <Item icon="trash-outline" title="删除" color="red" onPress={to('delete')} />}
      {administers && isOne(audit_status) && (
        <Item icon={pinned ? 'pin' : 'pin-outline'} title={pinned ? '取消置顶' : '设置置顶'} onPress={to('top')} />
      )}
      {administers && (
        <Item
          icon={shown ? 'eye-off-outline' : 'eye-outline'}
          title={shown ? '内容隐藏' : '内容显示'}
          onPress={to('show')}
        />
      )}
      <View style={styles.gap} />
      <Item title="取消" onPress={hide} />
    </Sheet>
  );
}

type ItemProps = { icon?: IconName; title: string; color?: ColorName; onPress: () => void };

const Item = ({ icon, title, color = 'ink', onPress }: ItemProps) => (
  <Pressable
    style={({ pressed }) => [styles.item, icon && styles.line, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    {icon && <Icon name={icon} size={36} color={colors[color]} />}
    <Text color={color}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    height: scaleSize(108),
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.edge },
  pressed: { backgroundColor: colors.ground },
  gap: { height: scaleSize(16), backgroundColor: colors.ground },
});
