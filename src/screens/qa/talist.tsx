/*
 * Lists the people who answer questions, with their price and what is left of their daily quota,
 * and opens a calendar of a professor's quotas. The list pages itself through `usePagedList`. A
 * tap on a professor's card hands the id up to `openQuotas`, which sets `professor`; `useQuotas`
 * reads for that id and feeds the calendar. One sheet beside the list serves all cards.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { isOne, plainSum, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { qaStaff } from '@/shared/people/roles';
import { useQuotas } from './parts/useQuotas';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { MonthCalendar } from '@/ui/MonthCalendar';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Sheet } from '@/ui/Sheet';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * Everything but `id` may be absent, so the card gives each field a fallback or leaves its row
 * out.
 */
type Answerer = {
  id: Id;
  head?: string;
  nickname?: string;
  /**
   * Makes the title after the name: 教授 if `qaStaff` takes it for a professor, else the value as it
   * came.
   */
  uselevle?: Id;
  /**
   * Decides what the card offers, apart from the title: professors get the calendar link, the
   * others their counts of approvals and answers.
   */
  usertype?: Id;
  school?: string;
  specialty?: string;
  asklieknums?: Id;
  asknums?: Id;
  /** Only so many questions a day. */
  is_limit?: Id;
  /**
   * Shown only when `is_limit` is one; a missing number then reads as 0.
   */
  asklimit?: Id;
  price?: Id;
};

/** Quotas are known so many months ahead. */
const AHEAD = 2;

// Those who answer, with their prices
export default function AnswererList() {
  const list = usePagedList<Answerer>({ url: askApi.assistantList });
  // Undefined until a calendar is first opened. It keeps the last professor after the sheet
  // closes.
  const [professor, setProfessor] = useState<Id>();
  // Kept apart from `professor` so that closing only hides the sheet. Clearing the id instead
  // would lose the month and the quotas already read.
  const [isShow, setIsShow] = useState(false);
  const quotas = useQuotas(professor, AHEAD);
  // What was read of a professor is still there when the calendar opens again.
  const openQuotas = (id: Id) => {
    // Another professor changes the id, and the hook reads anew. For the same one the id would not
    // change and nothing would be read, so a reading that failed is repeated through `retry`,
    // which is called only if the hook offers it.
    if (!same(id, professor)) setProfessor(id);
    else quotas.retry?.();
    setIsShow(true);
  };
  return (
    <Screen title="我要提问" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={styles.list}
        renderItemView={person => <AnswererCard person={person} onQuotas={() => openQuotas(person.id)} />}
      />
      <Sheet isShow={isShow} title="查看教授每日提问名额" onClose={() => setIsShow(false)} closesOutside>
        <View style={styles.calendar}>
          <MonthCalendar {...quotas.view} />
        </View>
      </Sheet>
    </Screen>
  );
}

/**
 * Knows nothing of the sheet: `onQuotas` already carries the person's id from the list.
 */
function AnswererCard({ person, onQuotas }: { person: Answerer; onQuotas: () => void }) {
  const { head, nickname, uselevle, school, specialty, asklieknums, asknums, price } = person;
  const teaches = qaStaff(person.usertype).isProfessor;
  // The button shows a price only above zero: 12.5 becomes ￥12.50, while 0 or something that is
  // not a number leaves the price off, as `NaN > 0` is false.
  const yuan = Number(plainSum(price));
  // `school` and `specialty` use a ternary with null rather than `&&`, since an empty string would
  // otherwise land directly in a View, outside any Text.
  return (
    <View style={styles.card}>
      <Image source={pictureUrl(head || settings.defaultAvatar)} style={styles.photo} transition={150} />
      <View style={styles.about}>
        <View style={styles.name}>
          <Text look="heading" style={styles.grow}>
            {`${nickname ?? ''}  ${qaStaff(uselevle).isProfessor ? '教授' : (uselevle ?? '')}`}
          </Text>
          <Icon name="ribbon" size={36} color={colors.orange} />
        </View>
        {school ? <Text look="small">{school}</Text> : null}
        {specialty ? (
          <Text look="note" color="soft">
            {specialty}
          </Text>
        ) : null}
        {!teaches && (
          <Text look="note">
            <Span bold color="honey">
              {asklieknums || 0}
            </Span>
            {' 赞同      '}
            <Span bold color="honey">
              {asknums || 0}
            </Span>
            {' 精彩回答'}
          </Text>
        )}
        {isOne(person.is_limit) && (
          <>
            {teaches && (
              <Text look="note" color="honey" bold>
                每周五开放提问名额
              </Text>
            )}
            <Text look="note">
              今日剩余<Span color="honey">{person.asklimit || 0}</Span>个提问名额
            </Text>
          </>
        )}
        <MainButton
          title="我要提问"
          price={yuan > 0 ? `￥${yuan.toFixed(2)}` : undefined}
          onPress={() => navigate('AqHistory')}
          style={styles.ask}
        />
        {teaches && (
          <Pressable style={styles.quotas} onPress={onQuotas} hitSlop={10} accessibilityRole="button">
            <Text look="note" color="name">
              点击查看教授每日提问名额
            </Text>
            <Icon name="chevron-forward" size={24} color={colors.name} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * `grow` in fact only lets the name shrink, so that a long one wraps and leaves room for the
 * ribbon icon.
 */
const styles = StyleSheet.create({
  list: { gap: scaleSize(20), paddingTop: scaleSize(12), paddingBottom: scaleSize(60) },
  card: {
    flexDirection: 'row',
    gap: scaleSize(28),
    marginHorizontal: margin,
    padding: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  photo: {
    width: scaleSize(180),
    height: scaleSize(246),
    borderRadius: scaleSize(20),
    backgroundColor: colors.sand,
  },
  about: { flex: 1, gap: scaleSize(10) },
  name: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  grow: { flexShrink: 1 },
  ask: { height: scaleSize(68), marginTop: scaleSize(8) },
  quotas: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(6) },
  calendar: { padding: margin, paddingTop: 0 },
});
