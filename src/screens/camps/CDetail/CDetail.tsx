/*
 * Shows one camp, loaded by the id in the route: cover, name and tabs, with one HTML section at a
 * time below them. `useRecord` loads the camp and `useLater` passes it on after a pause, so cover,
 * name and section fill together. The chosen tab and the measured heights live in `CDetail`,
 * because a section is thrown away when the tab changes. The consultant's button stands outside
 * `Loaded`, so it remains when the camp can't be read.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { campApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Consultant } from '@/shared/consultant/Consultant';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { BackArrow } from '@/ui/BackArrow';
import { useClockGround } from '@/ui/useClockGround';
import { Loaded } from '@/ui/Loaded';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { FootButton } from '../parts/FootButton';
import { Section, SECTIONS, type Sections } from './Section';

import type { ApiReply } from '@/services/request';
import type { ScreenProps } from '@/services/routeTypes';

type Camp = Sections & { img?: string; name?: string; train_status?: string };

/**
 * Also the basis for the scroll distance given to `useClockGround`, so the two change together.
 */
const COVER = scaleSize(422);

/** One camp on offer. Whoever wants to join talks to the learning consultant. */
export default function CDetail({ route }: ScreenProps<'CDetail'>) {
  const { record, view } = useRecord({
    url: campApi.getTraincampById,
    params: { id: route.params.id },
    // This reply carries the camp in `info`, beside the usual fields, so it is taken from the
    // whole reply.
    read: (_, reply: ApiReply & { info?: Camp }) => reply.info,
  });
  // Everything below draws from `camp`; using `record` in one place would fill that part a second
  // before the others.
  const camp = useLater(record);
  const [type, setType] = useState(0);
  // Heights by tab index. A tab not yet measured has no entry, and `Section` then starts with the
  // height of the screen.
  const [heights, setHeights] = useState<Record<number, number>>({});
  // Once the page has scrolled this far, the lower edge of the cover has reached the bottom of the
  // status bar.
  const clock = useClockGround(COVER - CONST.statusheight);

  // `show` goes to the button at the foot, and all the rest to the `Consultant` drawn last.
  const { show, ...consultant } = useConsultant({ isNeeded: true });

  return (
    <View style={styles.screen}>
      <BackArrow />
      <ScrollView contentContainerStyle={styles.page} {...clock.scrolling}>
        <PlaceholderImage source={camp?.img ? pictureUrl(camp.img) : undefined} style={styles.cover} />
        <CampName camp={camp} />
        <TabLine tabs={SECTIONS} current={type} onChange={setType} />
        <Loaded {...view} record={camp} waiting={<Waiting style={styles.waiting} />}>
          {shown => (
            <Section
              key={type}
              content={shown[SECTIONS[type].field]}
              height={heights[type]}
              onHeight={height => setHeights(all => ({ ...all, [type]: height }))}
            />
          )}
        </Loaded>
      </ScrollView>
      {clock.ground}
      <FootButton title="立即咨询" onPress={show} />
      <Consultant {...consultant} />
    </View>
  );
}

/**
 * Drawn before the camp is there as well: the badge is then empty, but its least width and height
 * keep its room.
 */
const CampName = ({ camp }: { camp?: Camp }) => (
  <View style={styles.head}>
    {/* Its line is kept for it, so that the tabs stay where they are. */}
    <Text look="title">{camp?.name ?? ' '}</Text>
    <Text look="note" color="brown" style={styles.badge}>
      {camp?.train_status}
    </Text>
  </View>
);

/** The page shows its frame for a moment before it fills. */
const FRAME_TIME = 1000;

/**
 * Yields undefined at first, then each value one `FRAME_TIME` after it arrived; until then the
 * previous one stays.
 */
function useLater<Value>(value: Value): Value | undefined {
  const [later, setLater] = useState<Value>();
  useEffect(() => {
    const timer = setTimeout(() => setLater(value), FRAME_TIME);
    // A value that changes within the second cancels the timer of the one before, so an outdated
    // camp is not set, nor is anything after leaving the page.
    return () => clearTimeout(timer);
  }, [value]);
  return later;
}

/**
 * In the badge `lineHeight` equals `minHeight`, which centres its single line vertically; change
 * both together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  page: { paddingBottom: scaleSize(40) },
  cover: { width: CONST.width, height: COVER, backgroundColor: colors.edge },
  head: { alignItems: 'flex-start', gap: scaleSize(12), paddingHorizontal: margin, paddingVertical: scaleSize(28) },
  badge: {
    minWidth: scaleSize(112),
    minHeight: scaleSize(44),
    paddingHorizontal: scaleSize(20),
    lineHeight: scaleSize(44),
    textAlign: 'center',
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  waiting: { height: scaleSize(500) },
});
