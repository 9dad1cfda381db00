import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { CommentRow } from '@/shared/comments/rows';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { PersonRow } from '@/shared/people/PersonRow';
import { dayOf } from '@/shared/questions/answered';
import { DetailFooter } from '@/shared/questions/DetailFooter';
import { QuestionLabels } from '@/shared/questions/QuestionLabels';
import { buyAnswer, useMarks } from '@/shared/questions/useMarks';
import { Icon } from '@/ui/Icon';
import { Img } from '@/ui/Img';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { Counts } from '../parts/Counts';
import { QuestionCard } from '../parts/QuestionCard';
import { answerLayout, legacyTalk, type LegacyData, type LegacyQuestion } from './legacy';
import { OldAnswer } from './OldAnswer';

import type { ScreenProps } from '@/services/routeTypes';

const ASSISTANT = 1;
const AUDITOR = 2;

const NOT_SAVED = '没有读写权限。请在[设置]-[应用权限]-[青禾岚舟]开启存储权限';

/** A question of the older service with its assistant's answer and what people say about it. */
export default function QOldDetail({ route }: ScreenProps<'QOldDetail'>) {
  const askId = route.params?.id ?? 0;
  const once = useBusy();
  const { record, load, change, view } = useRecord<LegacyData>({
    url: askApi.oldAskInfo,
    params: { askId },
    of: askId,
  });
  const info = record?.askInfo;
  const role = record?.userInfo?.user_type;
  const [isShareImage, setIsShareImage] = useState(false);

  const marks = useMarks({
    record: info,
    patch: fields => change(now => ({ askInfo: now.askInfo && { ...now.askInfo, ...fields } })),
    once,
    like: operation => [askApi.askLike, { id: askId, type: 1, operation }],
    collect: operation => [askApi.askCollect, { askId, operation }],
  });
  const talk = useTalk({
    source: legacyTalk(askId),
    of: askId,
    once,
    rights: tab => ({ pin: tab === 1 && (same(role, AUDITOR) || same(role, ASSISTANT)) }),
    look: { avatar: 50, timeBeside: true },
  });
  // Nothing in an older question says who would be paid.
  const buy = async () => {
    if (await buyAnswer(once, askId, 0)) await load();
  };

  const header = (shown: LegacyQuestion) => (
    <>
      <OldQuestion info={shown} />
      <OldAnswer info={shown} onBuy={() => gate(buy)} />
      <MoreQuestions />
      <Counts info={shown} onLike={() => gate(marks.like)} />
      <TalkTabs talk={talk} third={same(role, AUDITOR) ? '待审核' : undefined} />
    </>
  );

  return (
    <Screen title={info?.content ?? ''}>
      <Loaded {...view} record={info}>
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
              onShare={() => setIsShareImage(true)}
              onComment={talk.write}
              onLike={marks.like}
              onCollect={marks.collect}
            />
            <QuestionCard
              question={shown.content}
              name={shown.zj_reply?.reply_name}
              head={shown.zj_reply?.reply_head}
              answer={answerLayout(shown) === 'free' ? shown.zj_reply?.content : undefined}
              isShow={isShareImage}
              onClose={() => setIsShareImage(false)}
              closesWhenSaved={NOT_SAVED}
            />
          </>
        )}
      </Loaded>
      <TalkOverlays talk={talk} />
    </Screen>
  );
}

const OldQuestion = ({ info }: { info: LegacyQuestion }) => (
  <View style={styles.question}>
    <PersonRow
      person={{ head: info.head, nickname: info.nickname || '匿名', level_img: info.level_img }}
      note={info.course}
    >
      <Text look="note">{dayOf(info.time?.replaceAll('.', '-'))}</Text>
    </PersonRow>
    <Text look="heading">{info.content}</Text>
    {info.img_path ? (
      <Img key={info.img_path} imgUrl={info.img_path} width={CONST.width - 32} borderRadius={8} />
    ) : null}
    <QuestionLabels labels={info.labels} />
  </View>
);

const MoreQuestions = () => (
  <View style={styles.more}>
    <Text look="small" color="soft" center>
      如果您还有疑问，可以点击搜索按钮
    </Text>
    <Pressable style={styles.search} onPress={() => push('QSearch', { titId: 1 })} accessibilityRole="search">
      <Icon name="search" size={32} color={colors.muted} />
      <Text look="small" color="muted">
        点击输入搜索词
      </Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.white },
  question: { gap: scaleSize(20), padding: margin },
  more: {
    alignItems: 'center',
    gap: scaleSize(20),
    marginHorizontal: margin,
    marginBottom: scaleSize(32),
    padding: scaleSize(28),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(40),
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
});
