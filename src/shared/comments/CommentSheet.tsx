import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { PagedList } from '@/ui/PagedList';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { InputBar } from './InputBar';
import { OrderSwitch } from './OrderSwitch';
import { CommentRow } from './rows';
import { veils } from './veils';

import type { Talk } from './useTalk';

type Props = {
  talk: Talk;
  isShow: boolean;
  hide: () => void;
  /** Stands alone at the top. Without it there are also the number of comments and two orders, which are the talk's tabs. */
  title?: string;
  /** Where more of the page above has to be seen. */
  height?: number;
  /** By a press on that. */
  outside?: ComponentProps<typeof Sheet>['outside'];
};

/** All comments on something, over the page that shows it. */
export function CommentSheet({ talk, isShow, hide, title, height, outside }: Props) {
  const { comments_cn, replies_count } = talk.counts;
  return (
    <Sheet
      isShow={isShow}
      onClose={hide}
      outside={outside}
      title={title ?? '全部评论'}
      panelStyle={[styles.panel, height !== undefined && { height }]}
      veilStyle={talk.look.overVideo && veils.sheet}
    >
      {title === undefined && (
        <View style={styles.line}>
          <Text look="small">
            评论{talk.comments.view.hasStarted && `(${Number(comments_cn) + Number(replies_count) || 0})`}
          </Text>
          <OrderSwitch talk={talk} />
        </View>
      )}
      <PagedList
        {...talk.comments.view}
        isshowempy
        emptymsg="暂无信息"
        renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
      />
      <InputBar text="点赞是喜欢，评论是真爱" onPress={talk.write} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(32),
    paddingBottom: scaleSize(12),
  },
});
