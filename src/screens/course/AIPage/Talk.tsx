/*
 * Draws the pieces of the talk: bubbles for the adviser and the learner, and the lists of answers
 * between them. Nothing here keeps state; what is chosen comes in from the caller, and a press
 * only hands the option back.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

/** The adviser's face, with a gold ring. */
export const AdvisorFace = ({ size = 76 }: { size?: number }) => (
  <Image
    source={`${CONST.global.wapurl}static/images/xiaolan.jpg`}
    style={[styles.face, { width: scaleSize(size), height: scaleSize(size) }]}
    accessibilityLabel="青禾小岚"
  />
);

/** What the adviser says. What matters most of it is larger. */
export const Advisor = ({ children, large = false }: { children: ReactNode; large?: boolean }) => (
  <View style={styles.row}>
    <AdvisorFace />
    <View style={[styles.bubble, styles.advisor]}>
      <View style={[styles.pointer, styles.left]} />
      <Text look={large ? 'title' : 'heading'} bold={false}>
        {children}
      </Text>
    </View>
  </View>
);

/**
 * An ordinary adviser's bubble, so it stands where the reply will follow.
 */
export const Thinking = () => <Advisor>小岚正在思考中...</Advisor>;

/**
 * Takes a plain string, the text of the chosen option, and sets the same words before it each
 * time.
 */
export const Learner = ({ children }: { children: string }) => (
  <View style={[styles.bubble, styles.learner]}>
    <View style={[styles.pointer, styles.right]} />
    <Text look="heading" bold={false}>
      我选择了：{children}
    </Text>
  </View>
);

/**
 * The least an option needs. The id must be unique within its list, as it is both the React key
 * and what chosen is compared with.
 */
type Option = { id: number; text: string };

/**
 * Value keeps the caller's full type, so onChoose gets back whatever else the option carries, such
 * as branchId or go.
 */
type Props<Value extends Option> = {
  options: Value[];
  /**
   * The id of the ticked option. Undefined or an id that is not in the list, such as 0, ticks
   * none.
   */
  chosen?: number;
  /**
   * Called for the ticked option too; whether a second press means anything is for the caller to
   * decide.
   */
  onChoose: (option: Value) => void;
  /** Below what the adviser says, not as wide as the page. */
  indented?: boolean;
};

/** Answers to choose from: one at a time, and another one later. */
export const Choices = <Value extends Option>({ options, chosen, onChoose, indented = false }: Props<Value>) => (
  <View style={[styles.choices, indented && styles.indented]} accessibilityRole="radiogroup">
    {options.map(option => {
      // Drives the border, the tick and aria-checked alike, so what is seen and what a screen
      // reader says agree.
      const isChosen = option.id === chosen;
      return (
        <Pressable
          key={option.id}
          style={({ pressed }) => [styles.choice, isChosen && styles.chosen, pressed && styles.pressed]}
          onPress={() => onChoose(option)}
          accessibilityRole="radio"
          aria-checked={isChosen}
        >
          <View style={[styles.box, isChosen && styles.ticked]}>
            {isChosen && <Icon name="checkmark" size={28} color={colors.white} />}
          </View>
          <Text style={styles.text}>{option.text}</Text>
        </Pressable>
      );
    })}
  </View>
);

const GOLD = '#F0AF00';
const BOX = scaleSize(40);
/**
 * The side of a square that is turned by 45 degrees and set half outside the bubble, so that only
 * a corner shows as its pointer.
 */
const POINTER = scaleSize(20);

/**
 * Some values belong together. Each pointer has the colour of its bubble, or it would show as a
 * square. The indent of 100 is the face's 76 plus the row's gap of 24, which puts the answers
 * under the bubble. Unchosen answers already have a border, in white, so choosing one changes its
 * colour and moves nothing.
 */
const styles = StyleSheet.create({
  face: { borderWidth: scaleSize(4), borderColor: GOLD, borderRadius: corner.round, backgroundColor: colors.sand },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(24) },
  bubble: {
    maxWidth: scaleSize(560),
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(26),
    borderRadius: corner.card,
  },
  advisor: { flexShrink: 1, backgroundColor: colors.white },
  learner: { alignSelf: 'flex-end', marginRight: scaleSize(10), backgroundColor: '#F8C236' },
  pointer: {
    position: 'absolute',
    top: scaleSize(28),
    width: POINTER,
    height: POINTER,
    transform: [{ rotate: '45deg' }],
  },
  left: { left: -POINTER / 2, backgroundColor: colors.white },
  right: { right: -POINTER / 2, backgroundColor: '#F8C236' },
  choices: { gap: scaleSize(20) },
  indented: { marginLeft: scaleSize(100) },
  choice: {
    minHeight: scaleSize(110),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(28),
    borderWidth: scaleSize(3),
    borderColor: colors.white,
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: GOLD, backgroundColor: '#FFF8E8' },
  pressed: { opacity: 0.75 },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(3),
    borderColor: colors.faint,
    borderRadius: BOX / 2,
  },
  ticked: { borderColor: GOLD, backgroundColor: GOLD },
  text: { flex: 1 },
});
