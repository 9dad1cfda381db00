/*
 * Shows the punch of the hour with its calendar, popular backgrounds and dialogs. ClockIndex holds
 * the moment the page stands for and mounts Clock under a key made from it, so a new moment starts
 * Clock afresh, with its own dialogs and day. The rules travel up from Clock through onRules and
 * help decide when the page has moved on. A punch comes back through onPunched, which may open the
 * reward and sets off the delay before sharing.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { dayText } from '@/base/days';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { useClockGround } from '@/ui/useClockGround';
import { Loaded } from '@/ui/Loaded';
import { LoadFailed } from '@/ui/LoadFailed';
import { MainButton } from '@/ui/MainButton';
import { backButton, NavBar } from '@/ui/NavBar';
import { RulesSheet } from '@/ui/RulesSheet';
import { useAsOf } from '../parts/useAsOf';
import { hasMovedOn, type PunchRule } from './calendar';
import { CalendarCard } from './CalendarCard';
import { editPoster } from './editPoster';
import { Popular } from './Popular';
import { PunchCard } from './PunchCard';
import { NotPunched, Reward } from './PunchDialogs';
import { useClock } from './useClock';

import type { Background } from '../parts/poster';

/** So long after a punch its poster is offered to be shared. */
const SHARE_DELAY = 1000;

/** Opens the sheet by itself after each punch, if the learner is still here by then. */
function useSharing() {
  const navigation = useNavigation();
  const [isSharing, setIsSharing] = useState(false);
  // A count and not a flag: going from 1 to 2 runs the effect again, where a flag already true
  // would not.
  const [punches, setPunches] = useState(0);
  useEffect(() => {
    if (!punches) return;
    // Focus is asked when the timer fires, so whoever left during that second gets no sheet.
    const timer = setTimeout(() => navigation.isFocused() && setIsSharing(true), SHARE_DELAY);
    // Another punch or an unmount clears the waiting timer, which keeps a late one from opening
    // the sheet.
    return () => clearTimeout(timer);
  }, [punches, navigation]);
  return { isSharing, setIsSharing, shareSoon: () => setPunches(count => count + 1) };
}

// The morning and the evening punch, their calendar, and a poster of each for friends
export default function ClockIndex() {
  // Kept above Clock so that the rules outlive its remounting; empty until Clock reports them.
  const [rules, setRules] = useState<PunchRule[]>([]);
  const { asOf } = useAsOf(since => hasMovedOn(since, new Date(), rules));
  // Key and today come from the same moment, so the day does not change under a mounted Clock,
  // even past midnight. A remount also drops an open dialog and a waiting sheet.
  return <Clock key={asOf.getTime()} today={dayText(asOf)} onRules={setRules} />;
}

type Props = { today: string; onRules: (rules: PunchRule[]) => void };

function Clock({ today, onRules }: Props) {
  // One value for three dialogs, so no two of them are open together. Sharing has a flag of its
  // own and can join the reward.
  const [layer, setLayer] = useState<'rules' | 'notPunched' | 'reward'>();
  const { isSharing, setIsSharing, shareSoon } = useSharing();
  const clock = useClock({
    today,
    onRules,
    // The reward opens at once and only when earned; the sharing sheet follows either way.
    onPunched: isRewarded => {
      if (isRewarded) setLayer('reward');
      shareSoon();
    },
  });
  const { home, calendar } = clock;
  const clockGround = useClockGround(0);
  // The empty object stands in while the home record is absent. isPunched is false then, so the
  // button at the bottom stays away.
  const punchInfo = home.record?.punchInfo ?? {};
  const isPunched = isOne(punchInfo.is_punched);
  const close = () => setLayer(undefined);

  // Before the punch there is no poster to edit, so the learner is told so instead.
  const edit = (chosen?: Background) => (isPunched ? editPoster(punchInfo, chosen) : setLayer('notPunched'));
  // Offered where both requests have failed, so both are made again. When one fails alone, its own
  // Loaded gets that view.
  const retry = () => {
    home.view.onRetry();
    calendar.view.onRetry();
  };

  // Calendar and punch load separately, so either can show without the other. The band comes first
  // and is placed absolutely: it lies behind the content and scrolls with it.
  return (
    <View style={styles.screen}>
      <ScrollView {...clockGround.scrolling} contentContainerStyle={[styles.page, isPunched && styles.aboveButton]}>
        <LinearGradient colors={BAND} style={styles.band} />
        <NavBar title="早晚打卡" bgColor="transparent" leftButton={backButton} />
        {home.view.hasFailed && calendar.view.hasFailed ? (
          <LoadFailed text={home.view.refusal || undefined} onRetry={retry} />
        ) : (
          <>
            <View style={styles.calendar}>
              <Loaded {...calendar.view}>
                {record => <CalendarCard {...record} today={today} onRules={() => setLayer('rules')} />}
              </Loaded>
            </View>
            <Loaded {...home.view}>
              {record => (
                <>
                  <PunchCard clock={clock} home={record} isSharing={isSharing} onClose={() => setIsSharing(false)} />
                  <Popular list={rowsOf(record.recommendList)} onEdit={edit} />
                </>
              )}
            </Loaded>
          </>
        )}
      </ScrollView>
      {clockGround.ground}
      {isPunched && (
        <MainButton
          title={wxAllowed() ? '分享到朋友圈' : '保存图片'}
          onPress={() => setIsSharing(true)}
          style={styles.share}
        />
      )}
      <NotPunched isShow={layer === 'notPunched'} onClose={close} />
      <Reward isShow={layer === 'reward'} onClose={close} />
      <RulesSheet
        title="打卡规则"
        content={calendar.record?.manual}
        isShow={layer === 'rules'}
        onClose={close}
        closesOutside
      />
    </View>
  );
}

const BAND = [colors.brand, colors.butter, colors.ground] as const;

/**
 * aboveButton follows page in the style list, so its 150 replaces the 40 below and the last
 * content can scroll clear of the floating button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { flexGrow: 1, gap: scaleSize(28), paddingTop: CONST.statusheight, paddingBottom: scaleSize(40) },
  aboveButton: { paddingBottom: scaleSize(150) },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: scaleSize(600) },
  calendar: { minHeight: scaleSize(330) },
  share: {
    position: 'absolute',
    bottom: scaleSize(32),
    alignSelf: 'center',
    minWidth: scaleSize(360),
    boxShadow: '0 4px 16px rgba(138, 90, 0, 0.28)',
  },
});
