/*
 * Puts together the card of today's punch from the home record and the handlers of `clock`.
 * Person, verse and banner stand there before and after the punch; between them comes either
 * `PunchBox` or the poster with its notes, as `is_punched` says. A punch made through
 * `clock.handleClockIn` changes the record, and that swaps the one for the other.
 */
import { Pressable, StyleSheet } from 'react-native';

import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same, textOf } from '@/base/text';
import { openTarget } from '@/services/targets';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { shortName } from '../parts/poster';
import { DailyVerse } from './DailyVerse';
import { PunchBox } from './PunchBox';
import { PunchedPoster } from './PunchedPoster';
import { RuleLines, ShareHint } from './PunchNotes';
import { eveningRule, morningRule, type Clock, type ClockHome } from './useClock';

type Props = {
  clock: Clock;
  home: ClockHome;
  isSharing: boolean;
  onClose: () => void;
};

/** Today's punch: the way to it, then its poster. */
export function PunchCard({ clock, home, isSharing, onClose }: Props) {
  const { punchInfo, banner } = home;
  const info = punchInfo?.info;
  // Without `info` there is neither a person nor a poster to draw, so the whole card stays away,
  // banner included.
  if (!info) return null;
  const isPunched = isOne(punchInfo.is_punched);
  // The calendar is loaded apart from `home`. A rule that is not found in it just drops its line
  // below the poster.
  const rules = clock.calendar.record;
  // The name is shortened in a copy for the row alone; the poster gets `info` unchanged.
  // `isSharing` has an effect only once punched, as the sheet is part of `PunchedPoster`.
  return (
    <Card style={styles.card}>
      <PersonRow person={{ ...info, nickname: shortName(info.nickname) }} size={76} />
      <DailyVerse verse={textOf(home.dailyVerse)} onChange={clock.handleHyp} />
      {same(punchInfo.is_punched, 0) && (
        <PunchBox {...home} isPunching={clock.isPunching} onPunch={clock.handleClockIn} />
      )}
      {isPunched && (
        <>
          <PunchedPoster
            key={JSON.stringify(info)}
            info={info}
            picture={clock.picture}
            isSharing={isSharing}
            onClose={onClose}
          />
          <RuleLines morning={morningRule(rules)} evening={eveningRule(rules)} />
          <ShareHint />
        </>
      )}
      {banner?.img_path ? (
        <Pressable
          onPress={() => openTarget(textOf(banner.ad_target))}
          accessibilityRole="button"
          accessibilityLabel="活动"
        >
          <Image source={pictureUrl(banner.img_path)} style={styles.banner} transition={200} />
        </Pressable>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(28) },
  banner: { height: scaleSize(146), borderRadius: corner.small },
});
