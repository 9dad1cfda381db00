import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { PagedList } from '@/ui/PagedList';
import { CommentRow } from './rows';

import type { Talk } from './useTalk';

type Props = {
  talk: Talk;
  /** What they are about, with the `TalkTabs` at its end. */
  header: () => ReactElement;
  /** The header does not wait for the first comments, and is there without them. */
  staysWithoutRows?: boolean;
};

/** The comments on something, below the thing itself. */
export const TalkList = ({ talk, header, staysWithoutRows = false }: Props) => (
  <View style={styles.list}>
    <PagedList
      {...talk.comments.view}
      hasStarted={staysWithoutRows || talk.comments.view.hasStarted}
      listHeaderView={header}
      renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
      isshowempy
      emptymsg="暂无评论"
    />
  </View>
);

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: colors.white } });
