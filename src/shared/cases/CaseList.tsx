/*
 * Loads cases page by page and renders them as rows with an answer sheet on top. `useCases`
 * belongs to the host, which passes its result to `CaseList` and can show the figures elsewhere,
 * for example in a header. Each page's reply feeds two places: its rows go to the paged list, the
 * rest to a state of its own. A row's answer button calls `open` of `useCaseAnswer`, whose state
 * the sheet reads.
 */
import { useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { usePagedList, type PageRequest } from '@/services/usePagedList';
import { PagedList } from '@/ui/PagedList';
import { CaseRow, type YianTopic } from './CaseRow';
import { TopicAnswer, useCaseAnswer } from './TopicAnswer';

import type { RequestParams } from '@/services/request';
import type { Id } from '@/services/routeTypes';

type Reply = { askList?: YianTopic[]; userInfo?: { user_type?: Id }; topicnum?: Id; viewnum?: Id };

type Options = {
  params: (page: PageRequest) => RequestParams;
  of?: unknown;
  /** What the figures beside the cases belong to. */
  label?: string;
  keepsRows?: boolean;
};

/** Cases, page by page, with what the academy says beside them. */
export function useCases({ label, ...options }: Options) {
  // The latest reply is kept together with the label that was current when it was stored;
  // `reply.label` is that stamp, `label` the one asked for now.
  const [{ userInfo, topicnum, viewnum, ...reply }, setReply] = useState<Reply & { label?: string }>({});
  const list = usePagedList<YianTopic>({
    ...options,
    url: askApi.topicList,
    rows: (data: Reply) => data.askList,
    onPage: data => setReply({ ...(data as Reply), label }),
  });
  // After a change from label A to label B the stored figures still belong to A, so they are left
  // out until a page for B has come. `viewer` does not depend on the label and stays.
  return { list, viewer: userInfo?.user_type, ...(reply.label === label && { topicnum, viewnum }) };
}

type Props = {
  cases: ReturnType<typeof useCases>;
  header?: () => ReactElement;
  /** Below the last case. */
  end?: ReactNode;
  /**
   * Without it a row navigates to the case's own page.
   */
  onOpen?: (id: Id) => void;
  onLabel?: (label: string) => void;
  isOwn?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
};

/** A list of cases; the answer to each opens above it. */
export function CaseList({ cases: { list, viewer }, header, end, onOpen, onLabel, isOwn, contentStyle }: Props) {
  const answer = useCaseAnswer();
  // With three rows the gap follows places 0 and 1, and `end` follows place 2. An empty list
  // renders no row and therefore no `end` either.
  const last = list.rows.length - 1;
  return (
    <>
      <PagedList
        {...list.view}
        listHeaderView={header}
        renderItemView={(topic, place) => (
          <>
            <CaseRow
              topic={topic}
              viewer={viewer}
              onAnswer={answer.open}
              refresh={() => void list.refresh({ keepsRows: false })}
              onOpen={onOpen && (() => onOpen(topic.id))}
              onLabel={onLabel}
              isOwn={isOwn}
            />
            {place < last ? <View style={styles.gap} /> : end}
          </>
        )}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={contentStyle}
      />
      <TopicAnswer answer={answer} />
    </>
  );
}

const styles = StyleSheet.create({ gap: { height: scaleSize(16), backgroundColor: colors.ground } });
