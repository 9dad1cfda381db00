/*
 * Reads the camps page by page through usePagedList and draws each row as a card with a picture, a
 * badge, the learner's state and its buttons. The train_status text picks the badge's colours, and
 * together with study_status it decides which second button NextStep offers. Both values arrive
 * with the row and are not copied into local state, so a card follows whatever the list hands it.
 */
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { same, wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { Card } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Camp = {
  id: Id;
  name?: string;
  app_img?: string;
  /** When people study in it. */
  time?: string;
  /**
   * Compared as exact text and printed on the badge as it comes. A wording that NextStep does not
   * know is still shown, but on grey and without a second button.
   */
  train_status?: string;
  /** What the learner is to it: 0 nobody, 1 enrolled, 2 studying, 3 through. */
  study_status?: Id;
  study_num?: Id;
};

/** All camps on offer, and the ways into those in which the learner studies. */
export default function CList() {
  const { view } = usePagedList<Camp>({ url: campApi.camplist });
  return (
    <Screen title="训练营" cards>
      <PagedList {...view} contentStyle={styles.list} renderItemView={camp => <CampCard camp={camp} />} />
    </Screen>
  );
}

/**
 * The lookup goes through String(), so 2 and '2' both give 学习中. A missing status finds no entry,
 * and the line then ends after 状态：.
 */
const STUDY_STATES: Record<string, string | undefined> = { 0: '未报名', 1: '已报名', 2: '学习中', 3: '已结课' };

const CampCard = ({ camp }: { camp: Camp }) => (
  <Card style={styles.card}>
    <View style={styles.camp}>
      <View>
        <StateBadge state={camp.train_status} />
        <PlaceholderImage
          source={camp.app_img ? pictureUrl(camp.app_img, 'square') : undefined}
          style={styles.picture}
        />
      </View>
      <View style={styles.words}>
        <Text look="heading">{camp.name}</Text>
        <Text look="note">学习时间：{camp.time}</Text>
        <Text look="note">状态：{STUDY_STATES[String(camp.study_status)]}</Text>
        <Text look="note">
          共产生
          <Span color="ink" bold style={styles.figure}>
            {' '}
            {wholeNumber(camp.study_num)}{' '}
          </Span>
          条学习动态
        </Text>
      </View>
    </View>
    <View style={styles.actions}>
      <SmallButton title="查看详情" onPress={() => navigate('CDetail', { id: camp.id })} />
      <NextStep camp={camp} />
    </View>
  </Card>
);

/** What can be done with a camp, beside reading about it, depends on how far both it and the learner are. */
function NextStep({ camp: { id, train_status, study_status } }: { camp: Camp }) {
  // Shared by the learning and the history button. CampIndex takes the id as traincampid, whereas
  // CDetail takes it as id.
  const study = () => navigate('CampIndex', { traincampid: id });
  // Asking about enrolment leads to the same CDetail as 查看详情; only those who are not yet enrolled
  // get this button.
  if (train_status === '报名中' && same(study_status, 0))
    return <SmallButton title="咨询报名" look="main" onPress={() => navigate('CDetail', { id })} />;
  // State 1 is not enough here: someone enrolled but not yet studying falls through to null, even
  // while the class runs.
  if (train_status === '开班中' && same(study_status, 2))
    return <SmallButton title="开始学习" look="main" onPress={study} />;
  // Number() turns a missing status into NaN, and NaN > 0 is false, so no history is offered then.
  // 1, 2 and 3 all pass, as numbers or as texts.
  if (train_status === '已结束' && Number(study_status) > 0)
    return <SmallButton title="学习历史" look="main" onPress={study} />;
  return null;
}

/**
 * The two colours of the badge's gradient, by train_status. 已结束 has no entry, so it takes OTHER
 * like every state not listed here.
 */
const STATES: Record<string, [string, string] | undefined> = {
  报名中: ['#F6AC57', '#F68929'],
  开班中: ['#76CFAC', '#10B474'],
};
const OTHER: [string, string] = ['#CFCFCF', '#ABABAB'];

const StateBadge = ({ state = '' }: { state?: string }) => (
  <LinearGradient colors={STATES[state] ?? OTHER} style={styles.badge}>
    <Text look="note" color="white" bold center lines={1}>
      {state}
    </Text>
  </LinearGradient>
);

/**
 * One length for both sides keeps the picture square, matching the 'square' form asked of
 * pictureUrl.
 */
const PICTURE = scaleSize(204);

/**
 * The badge sits right on top of the picture. Its lower corners and the picture's upper left one
 * stay square so that the two join without a notch.
 */
const styles = StyleSheet.create({
  list: { gap: scaleSize(24), paddingTop: scaleSize(12), paddingBottom: scaleSize(40) },
  card: { paddingBottom: scaleSize(20) },
  camp: { flexDirection: 'row', gap: scaleSize(24) },
  badge: {
    width: scaleSize(136),
    height: scaleSize(48),
    justifyContent: 'center',
    paddingHorizontal: scaleSize(8),
    borderTopLeftRadius: corner.small,
    borderTopRightRadius: corner.small,
  },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: corner.small,
    borderTopLeftRadius: 0,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  words: { flex: 1, justifyContent: 'space-between', gap: scaleSize(8) },
  figure: { fontSize: scaleSize(36) },
  actions: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: scaleSize(20),
    marginTop: scaleSize(24),
    paddingTop: scaleSize(20),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
