import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { isOne, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { gate, send } from '@/services/request';
import { openTarget } from '@/services/targets';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { CommentRow } from '@/shared/comments/rows';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { bareLabel } from '@/shared/labels/labels';
import { DetailFooter } from '@/shared/questions/DetailFooter';
import { useMarks } from '@/shared/questions/useMarks';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { CaseCard } from './CaseCard';
import { Banner, CaseText, PublishedAnswer, type CaseAnswer, type CaseRecord } from './CaseHead';
import { caseTalk, WAITING } from './caseTalk';

import type { Id, ScreenProps } from '@/services/routeTypes';

type CaseData = {
  askInfo?: CaseRecord;
  answer?: CaseAnswer;
  banner?: { img_path?: string; ad_target?: string };
  userInfo?: { user_type?: Id };
};

const ASSISTANT = 1;
const AUDITOR = 2;

// A case from practice with its answer and what people say about it
export default function CaseDetail({ route }: ScreenProps<'YaDetail'>) {
  const askId = route.params?.id ?? 0;
  const once = useBusy();
  const { record, load, change, view } = useRecord<CaseData>({ url: askApi.topicInfo, params: { askId }, of: askId });
  const topic = record?.askInfo;
  const { answer, banner } = record ?? {};
  const audits = same(record?.userInfo?.user_type, AUDITOR);
  const [isFolded, setIsFolded] = useState(true);
  const [isShareImage, setIsShareImage] = useState(false);

  const marks = useMarks({
    record: topic,
    patch: fields => change(now => ({ askInfo: now.askInfo && { ...now.askInfo, ...fields } })),
    once,
    like: operation => [askApi.askLike, { id: askId, type: 1, operation }],
    collect: operation => [askApi.askCollect, { askId, operation }],
  });
  const talk = useTalk({
    source: caseTalk(askId),
    of: askId,
    once,
    rights: tab => ({
      audit: tab === WAITING,
      pin: tab === 1 && (audits || same(record?.userInfo?.user_type, ASSISTANT)),
    }),
    refusesAtOnce: true,
  });

  /** Beside the answer; the case is read anew, with the new faces. */
  const likeAnswer = async () => {
    const operation = isOne(topic?.is_like) ? 2 : 1;
    if (!(await send(askApi.askLike, { id: askId, operation, type: 1 }))) return;
    CONST.WToast(operation === 1 ? '点赞成功！' : '取消点赞！');
    await load();
  };

  const header = (shown: CaseRecord) => (
    <>
      <CaseText topic={shown} />
      {banner?.img_path ? (
        <Banner picture={banner.img_path} onPress={() => gate(() => void openTarget(banner.ad_target ?? ''))} />
      ) : null}
      {answer && (
        <PublishedAnswer
          topic={shown}
          answer={answer}
          isFolded={isFolded}
          onUnfold={() => setIsFolded(false)}
          onLike={() => gate(likeAnswer)}
        />
      )}
      <TalkTabs talk={talk} third={audits ? '隐藏' : undefined} />
    </>
  );

  return (
    <Screen title={bareLabel(topic?.title)}>
      <Loaded {...view} record={topic}>
        {shown => (
          <>
            <View style={styles.list}>
              <PagedList
                {...talk.comments.view}
                listHeaderView={() => header(shown)}
                renderItemView={comment => <CommentRow talk={talk} comment={comment} />}
                isshowempy
                emptymsg="暂无评论"
              />
            </View>
            <DetailFooter
              record={shown}
              disclaims
              onShare={() => setIsShareImage(true)}
              onComment={talk.write}
              onLike={marks.like}
              onCollect={marks.collect}
            />
            <CaseCard topic={shown} isShow={isShareImage} onClose={() => setIsShareImage(false)} />
          </>
        )}
      </Loaded>
      <TalkOverlays talk={talk} />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: colors.white } });
