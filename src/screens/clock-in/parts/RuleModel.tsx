/*
 * Shows an activity's rules in a `LowDialog` and offers the link that asks for them. Neither part
 * keeps state: the caller holds `isShow`, sets it from the link's `onPress` and clears it in
 * `hide`.
 */
import { Pressable, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { LowDialog } from './LowDialog';

/**
 * Only a `type` of 1 begins a quarter down the screen; 2 or none gives 1 / 2.5, which is 40%.
 */
type Props = {
  isShow: boolean;
  hide: () => void;
  content?: string;
  /** 1 begins higher. */
  type?: 1 | 2;
};

/** What holds for inviting friends, or how its reward is reckoned. */
export const RuleModel = ({ isShow, hide, content, type }: Props) => (
  <LowDialog isShow={isShow} hide={hide} from={type === 1 ? 1 / 4 : 1 / 2.5} style={styles.card}>
    <Text look="title" center>
      活动规则
    </Text>
    <Text style={styles.content}>{content}</Text>
  </LowDialog>
);

/** Opens them from a title bar. */
export const RulesLink = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} hitSlop={12} accessibilityRole="button">
    <Text look="small">活动规则</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { padding: scaleSize(40) },
  content: { marginVertical: scaleSize(28), fontSize: scaleSize(30), lineHeight: scaleSize(50) },
});
