/*
 * Joins the parts of an older question's page: loading, comments, purchase and sharing. `useAsked`
 * loads the record and holds its likes and collecting, `useTalk` runs the comments on requests
 * built by `legacyTalk`, and `useAnswerPurchase` handles payment. The question, its answer and the
 * counts are handed to the comment list as its header, so they scroll with it. After a payment the
 * record is loaded again, and its new layout decides how `OldAnswer` draws the reply.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { TalkList } from '@/shared/comments/TalkList';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { PersonRow } from '@/shared/people/PersonRow';
import { dayOf } from '@/shared/questions/answered';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { QuestionLabels } from '../parts/QuestionLabels';
import { useAsked } from '@/shared/questions/useAsked';
import { Icon } from '@/ui/Icon';
import { Img } from '@/ui/Img';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { Counts } from '../parts/Counts';
import { QuestionCard } from '../parts/QuestionCard';
import { useAnswerPurchase } from '../parts/useAnswerPurchase';
import { answerLayout, legacyTalk, type LegacyQuestion } from './legacy';
import { OldAnswer } from './OldAnswer';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * Handed to the share card below for the case that its picture can't be saved.
 */
const NOT_SAVED = '没有读写权限。请在[设置]-[应用权限]-[青禾岚舟]开启存储权限';

/** A question of the older service with its assistant's answer and what people say about it. */
export default function QOldDetail({ route }: ScreenProps<'QOldDetail'>) {
  // A route without an id falls back to 0. The same value goes to the loading, the comments and
  // the purchase, so that these three speak of one question.
  const askId = route.params?.id ?? 0;
  const asked = useAsked<LegacyQuestion>(askApi.oldAskInfo, askId);
  const { info, audits, pins } = asked;
  const [isShareImage, setIsShareImage] = useState(false);

  const talk = useTalk({
    source: legacyTalk(askId),
    of: askId,
    // Pinning needs both the tab numbered 1 and the `pins` right that comes with the loaded
    // question.
    rights: tab => ({ pin: tab === 1 && pins }),
    look: { avatar: 50, timeBeside: true },
  });
  // `isOlder` has to be set, because a newer question can have the same number; without the
  // distinction, having paid for one could count for the other.
  const buy = useAnswerPurchase({
    askId,
    isOlder: true,
    // Nothing in an older question says who would be paid.
    teacherId: 0,
    // The layout is worked out from the record just returned by `load`, not from `info`, which in
    // this closure is still the one from before the payment. 'free' therefore means that the
    // answer is now open. Undefined comes back if no record arrived, but also if the new record
    // has no layout to show.
    readAnew: async () => {
      const now = (await asked.load())?.askInfo;
      return now && answerLayout(now);
    },
  });

  // Takes the loaded record as an argument instead of reading `info`, which may be undefined.
  // Buying and liking from here pass through `gate` first.
  const header = (shown: LegacyQuestion) => (
    <>
      <OldQuestion info={shown} />
      <OldAnswer info={shown} onBuy={() => gate(buy)} />
      <MoreQuestions />
      <Counts info={shown} onLike={() => gate(asked.like)} />
      <TalkTabs talk={talk} third={audits ? '待审核' : undefined} />
    </>
  );

  // The title stands outside `Loaded` and is therefore empty until the question arrives. The
  // footer opens the share card by setting `isShareImage`, and the card resets it on closing. The
  // card is given the answer for the layout 'free' alone; passing it in other cases would put a
  // text that must be paid for into a picture that can be shared.
  return (
    <Screen title={info?.content ?? ''}>
      <Loaded {...asked.view}>
        {shown => (
          <>
            <TalkList talk={talk} header={() => header(shown)} />
            <DetailFooter
              record={shown}
              onShare={() => setIsShareImage(true)}
              onComment={talk.write}
              onLike={asked.like}
              onCollect={asked.collect}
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

/**
 * Dots and slashes in the time are turned into dashes before `dayOf` reads it: '2021.3.5' becomes
 * '2021-3-5' and is shown as '2021-03-05'. The picture has its address as key, so another address
 * mounts a new `Img` instead of reusing the state of the former one.
 */
const OldQuestion = ({ info }: { info: LegacyQuestion }) => (
  <View style={styles.question}>
    <PersonRow
      person={{ head: info.head, nickname: info.nickname || '匿名', level_img: info.level_img }}
      note={info.course}
    >
      <Text look="note">{dayOf(textOf(info.time).replace(/[./]/g, '-'))}</Text>
    </PersonRow>
    <Text look="heading">{info.content}</Text>
    {info.img_path ? (
      <Img key={info.img_path} imgUrl={info.img_path} width={CONST.width - 32} likely={2 / 3} borderRadius={8} />
    ) : null}
    <QuestionLabels labels={info.labels} />
  </View>
);

/**
 * Needs nothing from the question and looks the same for all of them; the box that looks like an
 * input is a button that opens the search screen.
 */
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
