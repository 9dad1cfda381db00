/*
 * Draws a heading and a sideways strip of boxes, one for each week, and keeps the current week in
 * the middle of the window. Scrolling is worked out from a week's number and the fixed width of a
 * box, so no box is measured. The first placing waits until the strip has content and jumps there;
 * later ones follow a change of the current week, a tap, keyboard focus or the app event. A tap
 * centres the box first and then tells the parent, which decides what to show.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { printDay } from '@/base/days';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, same, textOf } from '@/base/text';
import { useKeyFocus } from '@/platform/focus';
import { useAppEvent } from '@/services/events';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { Plan } from '../camp';

type Props = {
  plans: Plan[];
  current?: Id;
  /** The strip leads back to the current week when this changes. */
  moment?: string;
  /**
   * Also called for the week that is current already; a locked box is disabled and does not get
   * here.
   */
  onPress: (id: Id) => void;
};

const GAP = scaleSize(10);
const BOX = scaleSize(120);
/** Every week takes the same room, so that its place follows from its number. */
const SLOT = BOX + 2 * GAP;

/** 学习计划: the weeks side by side. Locked ones say when they open. */
export function PlanStrip({ plans, current, moment, onPress }: Props) {
  const strip = useRef<ScrollView>(null);
  // Turns true with the first content size and stays so; it parts the first jump from all later
  // moves.
  const isLaidOut = useRef(false);
  const centre = (id = current, animated = true) => {
    const place = plans.findIndex(plan => same(plan.id, id));
    // The middle of the slot minus half the window. With a slot of 140 and a window of 750, place
    // 5 gives 700 - 375 + 70 = 395, while place 1 gives -165 and is held at 0.
    const x = Math.max(0, place * SLOT - CONST.width / 2 + SLOT / 2);
    // An id that is not among the plans has place -1 and leaves the strip where it is.
    if (place >= 0) strip.current?.scrollTo({ x, animated });
  };
  // An effect event sees the latest plans and current week without being a dependency, so a new
  // plans array alone does not move the strip.
  const follow = useEffectEvent(() => {
    if (isLaidOut.current) centre();
  });
  useEffect(() => follow(), [current, moment]);
  useAppEvent('changeDom', () => centre());

  return (
    <>
      <Text look="heading" style={styles.title}>
        学习计划
      </Text>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => {
          // Runs before the flag is set, and without animation, so the strip appears in its place.
          // Later changes of size leave it where the user has moved it.
          if (!isLaidOut.current) centre(current, false);
          isLaidOut.current = true;
        }}
      >
        <View style={styles.strip} accessibilityRole={plans.length ? 'tablist' : undefined}>
          {plans.map(plan => (
            <PlanBox
              key={plan.id}
              plan={plan}
              isCurrent={same(plan.id, current)}
              onReach={() => centre(plan.id)}
              onPress={() => {
                // Needed for the current week too: tapping it leaves the id as it was, so the
                // effect above might not run.
                centre(plan.id);
                onPress(plan.id);
              }}
            />
          ))}
        </View>
      </ScrollView>
    </>
  );
}

type BoxProps = { plan: Plan; isCurrent: boolean; onPress: () => void; onReach: () => void };

function PlanBox({ plan, isCurrent, onPress, onReach }: BoxProps) {
  const box = useRef<View>(null);
  const isReached = useKeyFocus(box);
  // The callback is a new one at each render; wrapped like this, it is called when focus arrives
  // and not at each render while focus stays.
  const show = useEffectEvent(onReach);
  // A browser leaves it at the edge when a few pixels of it can be seen.
  useEffect(() => {
    if (isReached) show();
  }, [isReached]);
  // A name such as "A~B" is set as two lines of text. Without "~" there is no second part, and the
  // first may take two lines.
  const [first, second] = textOf(plan.name).split('~');
  // A locked week gives up a line of its second part, which leaves room for the row with the lock
  // and the opening day.
  const isLocked = isOne(plan.is_lock);
  const color = isLocked ? 'white' : 'ink';
  return (
    <Pressable
      ref={box}
      style={[styles.box, isLocked && styles.locked, isCurrent && styles.current]}
      onPress={onPress}
      disabled={isLocked}
      accessibilityRole="tab"
      aria-selected={isCurrent}
    >
      <Text look="tiny" color={color} bold={isCurrent} center lines={second ? 1 : 2}>
        {first}
      </Text>
      {second ? (
        <Text look="tiny" color={color} bold={isCurrent} center lines={isLocked ? 1 : 2}>
          {second}
        </Text>
      ) : null}
      {isLocked && (
        <View style={styles.opens}>
          <Icon name="lock-closed" size={20} color={colors.white} />
          <Text look="tiny" color="white">
            {printDay(plan.start_time, 'MM-DD')}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: margin, paddingVertical: scaleSize(20) },
  strip: { flexDirection: 'row', paddingHorizontal: scaleSize(5) },
  box: {
    width: BOX,
    height: scaleSize(140),
    marginHorizontal: GAP,
    padding: scaleSize(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: corner.small,
    backgroundColor: colors.white,
  },
  locked: { borderColor: 'transparent', backgroundColor: '#7B6B57' },
  current: { borderColor: colors.brand, backgroundColor: colors.brand },
  opens: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
});
