/*
 * Shows today's ranking with the viewer's own place above it and a like button in each row. The
 * own place is one state filled by two requests: its own record and the first page of the list.
 * Refreshing asks for both again, while a renewed time, as after a punch, mounts the whole ranking
 * anew through its key. A like is sent first and then patched into its row, so the list needn't be
 * read again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { dayText } from '@/base/days';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, wholeNumber } from '@/base/text';
import { clockApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { send } from '@/services/request';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { PersonRow } from '@/shared/people/PersonRow';
import { BusyPressable } from '@/ui/BusyPressable';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { useAsOf } from './parts/useAsOf';

import type { Id } from '@/services/routeTypes';

type Ranked = {
  customerid: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  /** Of the punch. */
  time?: string;
  /**
   * Read with isOne: 1 means that the viewer likes this punch.
   */
  is_like?: Id;
  like_num?: Id;
};

type MyRank = { total_rank?: { rank?: Id; head?: string; name?: string; level_img?: string; time?: string } };

/** The viewer's own place, which both answers tell; the newer one counts. */
function useMyRank() {
  // Undefined means that no answer has told yet, which shows the spinner or the retry button. An
  // empty object means that the answer came without a place.
  const [myRank, setMyRank] = useState<MyRank>();
  const { load, view } = useRecord({
    url: clockApi.myRankings,
    // An answer without a usable my_rank gives an empty object, which is truthy, so the card says
    // that there is no place yet instead of waiting on.
    read: ({ my_rank }: { my_rank?: MyRank }) => (isRecord(my_rank) ? my_rank : {}),
    onLoad: setMyRank,
  });
  return { myRank, setMyRank, load, view };
}

async function handleLike({ customerid, is_like }: Ranked, patch: (row: (row: Ranked) => Partial<Ranked>) => void) {
  // What the row shall be after the press, not what it is now: a row with is_like 1 gives false
  // and sends type 1.
  const liked = !isOne(is_like);
  // Without a successful answer neither the toast nor the row changes, so the screen doesn't claim
  // a like that wasn't stored.
  if (!(await send(clockApi.punchLike, { customerid, type: liked ? 0 : 1 }))) return;
  CONST.WToast(liked ? '点赞成功！' : '取消点赞！');
  // The change is worked out from the row handed to this function, not from the one that was
  // pressed. A like turns like_num 3 into 4; taking one back turns 4 into 3, and 0 stays 0.
  patch(row =>
    // A page that was read meanwhile has counted it already.
    isOne(row.is_like) === liked
      ? {}
      : { is_like: liked ? 1 : 0, like_num: Math.max(wholeNumber(row.like_num) + (liked ? 1 : -1), 0) },
  );
}

// Who has punched today, the earliest first
export default function ClockRanking() {
  // The test compares days and not hours: a ranking opened in the evening is outdated as soon as
  // the day's text differs.
  const { asOf, renew } = useAsOf(since => dayText(since) !== dayText());
  useAppEvent('punched', renew);
  // A new asOf gives a new key, and React then drops the old own place and the loaded pages
  // together. Without the key they would stay on show until new answers replaced them.
  return <Ranking key={asOf.getTime()} />;
}

function Ranking() {
  const navigation = useNavigation();
  const { myRank, setMyRank, load, view } = useMyRank();
  const list = usePagedList<Ranked>({
    url: clockApi.todayRankings,
    params: page => ({ ...page, type: 0 }),
    // The same id is given to list.patch for a like, so the two must stay in step.
    idOf: ({ customerid }) => customerid,
    onPage: (data, pageNo) => {
      // The list may carry the own place under either of two names; my_rank wins where both are
      // there.
      const { my_rank, myRank: older } = data as { my_rank?: MyRank; myRank?: MyRank };
      const mine = my_rank ?? older;
      // Only the first page may set the own place, so scrolling on doesn't replace it. A page
      // without a record leaves alone what the other request has told.
      if (pageNo === 1 && isRecord(mine)) setMyRank(mine);
    },
  });
  // Both requests start at once and neither waits for the other; whichever answers last decides
  // the own place.
  const refresh = () => {
    load();
    list.refresh();
  };
  return (
    // Out of the tabs, which would lead back to the first of them.
    <Screen title="早晚打卡" cards onBack={() => navigation.getParent()?.goBack()}>
      <PagedList
        {...list.view}
        // The own place needs no list.
        hasStarted
        onRefresh={refresh}
        isshowempy
        emptymsg="今日还没有人打卡哦"
        NoDateStyle={styles.empty}
        listHeaderView={() => (
          <View style={styles.head}>
            <Card title="我的打卡排名" marked>
              {myRank ? (
                <OwnPlace {...myRank} />
              ) : view.hasFailed ? (
                <View style={styles.own}>
                  <SmallButton title="点击重试" onPress={view.onRetry} />
                </View>
              ) : (
                <Spinner />
              )}
            </Card>
            <Text look="heading" style={styles.title}>
              今日打卡排名
            </Text>
          </View>
        )}
        renderItemView={(row, index) => (
          <RankedRow
            person={row}
            place={index + 1}
            onLike={() => handleLike(row, fields => list.patch(row.customerid, fields))}
          />
        )}
      />
    </Screen>
  );
}

/**
 * A missing total_rank and a rank of 0 both lead to the sentence about having no place. The own
 * record has its name under `name`, so it is copied to nickname, the field that the ranked rows
 * use, before PersonRow gets it.
 */
const OwnPlace = ({ total_rank }: MyRank) =>
  wholeNumber(total_rank?.rank) > 0 ? (
    <View style={styles.own}>
      <Text look="figure">{wholeNumber(total_rank?.rank)}</Text>
      <View style={styles.person}>
        <PersonRow person={{ ...total_rank, nickname: total_rank?.name }} note={total_rank?.time} />
      </View>
    </View>
  ) : (
    <Text color="soft">今日暂未进入排名，完成打卡后就能看到名次</Text>
  );

type RowProps = { person: Ranked; place: number; onLike: () => void };

const RankedRow = ({ person, place, onLike }: RowProps) => {
  // Decides the icon, its colour and the spoken label together, so they can't contradict each
  // other.
  const liked = isOne(person.is_like);
  return (
    <View style={styles.row}>
      <Place place={place} />
      <View style={styles.person}>
        <PersonRow person={person} note={person.time}>
          <BusyPressable
            style={({ pressed }) => [styles.like, pressed && styles.pressed]}
            onPress={onLike}
            hitSlop={12}
            accessibilityRole="button"
            accessibilityLabel={`${liked ? '取消点赞' : '点赞'} ${wholeNumber(person.like_num)}`}
          >
            <Icon name={liked ? 'heart' : 'heart-outline'} size={40} color={liked ? colors.red : colors.muted} />
            <Text look="note">{wholeNumber(person.like_num)}</Text>
          </BusyPressable>
        </PersonRow>
      </View>
    </View>
  );
};

/** Gold, silver and bronze. */
const MEDALS = ['#F2B200', '#A9B0B8', '#C98148'];

/**
 * Places 1 to 3 take MEDALS[0] to MEDALS[2]; from place 4 on the number itself is written. A
 * trophy has no text, so its label has to tell the place.
 */
const Place = ({ place }: { place: number }) => (
  <View style={styles.place}>
    {place <= MEDALS.length ? (
      <View accessibilityRole="image" accessibilityLabel={`第${place}名`}>
        <Icon name="trophy" size={48} color={MEDALS[place - 1]} />
      </View>
    ) : (
      <Text look="heading" color="soft" lines={1}>
        {place}
      </Text>
    )}
  </View>
);

/**
 * The place and the like have a least width, so the names begin at the same edge whether a row
 * shows a trophy or a short number.
 */
const styles = StyleSheet.create({
  head: { paddingTop: scaleSize(12) },
  title: { marginTop: scaleSize(32), marginBottom: scaleSize(8), marginHorizontal: margin },
  own: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    paddingVertical: scaleSize(20),
    paddingHorizontal: margin,
  },
  place: { minWidth: scaleSize(60), alignItems: 'center' },
  person: { flex: 1 },
  like: { minWidth: scaleSize(72), alignItems: 'center' },
  pressed: { opacity: 0.6 },
  empty: { height: scaleSize(600) },
});
