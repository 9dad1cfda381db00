/*
 * Draws the letter as one poster: a background picture with the student number, the greeting, the
 * sentence of admission and the foot laid over it. `lookOf` picks the measures for portrait or
 * landscape once, and the parts take their sizes and distances from that look. The words have to
 * match places on the background, so long names are answered with smaller type from `fittingScale`
 * instead of a taller letter. The `poster` handle comes from the caller, which also does the
 * capturing.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Poster, PosterPicture, type ShownPoster } from '@/shared/sharing/Poster';
import { Span, Text } from '@/ui/Text';
import { admissionDay, admissionRuns, ceremonyNote, fittingScale, isWide, type Admission } from './letter';
import { lookOf, NOTE, webPicture, written, type LetterLook } from './looks';

/** The least room above the note. */
const GAP = 12;

/**
 * Counted in the room for the name as well as in its style, so the two agree when it changes.
 */
const NAME_PADDING = scaleSize(20);

type Props = { letter: Admission; poster: ShownPoster };

/** The letter of admission, written over its paper. */
export function AdmissionLetter({ letter, poster }: Props) {
  // The background is stretched to the width and height of this look, so those must keep the
  // proportions of the template.
  const look = lookOf(letter);
  const { number } = look;
  return (
    <Poster of={poster} style={[styles.letter, { width: scaleSize(look.width), height: scaleSize(look.height) }]}>
      <PosterPicture source={look.template} isNeeded style={StyleSheet.absoluteFill} resizeMode="stretch" />
      <Text
        lines={1}
        style={[
          styles.number,
          written(number.size),
          { marginTop: scaleSize(number.top), paddingRight: scaleSize(number.right) },
        ]}
      >
        学号：{letter.no}
      </Text>
      <Greeting letter={letter} look={look} />
      <Sentence letter={letter} look={look} />
      <Foot letter={letter} look={look} />
    </Poster>
  );
}

type PartProps = { letter: Admission; look: LetterLook };

function Greeting({ letter: { username }, look: { width, greeting } }: PartProps) {
  const { size, left, top } = greeting;
  // Between the words on both sides.
  const room = scaleSize(width) - 2 * scaleSize(left) - 2 * NAME_PADDING - 5.5 * scaleSize(size);
  // With `lineHeight` 1 and a height of 1, the fit asks for a single line. In portrait the room is
  // 628 − 156 − 40 − 132 = 300 units of the design, and 300 / 24 − 1 = 11.5 full-width letters
  // count as one line. Eleven keep the full size, twelve go down to 0.95. The 5.5 letters taken
  // off cover the fixed words, five full-width characters and a colon.
  const name = { text: textOf(username), size: scaleSize(size), lineHeight: 1 };
  return (
    <View style={[styles.greeting, { marginTop: scaleSize(top), paddingHorizontal: scaleSize(left) }]}>
      <Text bold style={[styles.whole, written(size)]}>
        亲爱的
      </Text>
      <View style={styles.name}>
        <Text bold lines={1} style={written(size, fittingScale([name], room, 1))}>
          {username}
        </Text>
      </View>
      <Text bold style={[styles.whole, written(size)]}>
        学员:
      </Text>
    </View>
  );
}

function Sentence({ letter, look: { width, words, sentence } }: PartProps) {
  // The runs are joined for measuring and drawn apart below, where those at places 1 and 3 are
  // bold.
  const runs = admissionRuns(letter);
  const note = isWide(letter) ? '' : ceremonyNote(letter);
  const { size, side, top } = sentence;
  // Sentence and note share one scale. The line heights here, 1.5 times the size and 36, must be
  // the ones given to `written` below, or the measured height is not the drawn one. In portrait
  // 310 − 30 − 12 = 268 units are left. In landscape the note is empty, takes no lines and needs
  // no gap, which leaves 114 − 16 = 98.
  const scale = fittingScale(
    [
      { text: runs.join(''), size: scaleSize(size), lineHeight: scaleSize(size * 1.5) },
      { text: note, size: scaleSize(NOTE), lineHeight: scaleSize(36) },
    ],
    scaleSize(width) - 2 * scaleSize(side),
    scaleSize(words - top - (note ? GAP : 0)),
  );
  // With a note the block has a fixed height, so the note sits at its lower edge and the foot
  // keeps its place however short the sentence is. Without one the block is as high as its text,
  // and the foot follows it.
  return (
    <View
      style={[
        styles.words,
        { paddingTop: scaleSize(top), paddingHorizontal: scaleSize(side) },
        !!note && { height: scaleSize(words) },
      ]}
    >
      <Text style={written(size, scale, size * 1.5)}>
        {runs.map((run, place) => (
          <Span key={place} bold={place % 2 === 1}>
            {run}
          </Span>
        ))}
      </Text>
      {!!note && <Text style={written(NOTE, scale, 36)}>{note}</Text>}
    </View>
  );
}

/**
 * The logo is laid over the QR code by `logoAt`, counted from inside the frame's border. In
 * portrait its middle is at 46 + 16 = 62, close to the code's at 6 + 55 = 61. Landscape has no
 * frame, so there it is 33.5 against 35. A new code size or frame padding calls for a new
 * `logoAt`.
 */
const Foot = ({ letter, look: { foot, code } }: PartProps) => (
  <View style={[styles.foot, { marginTop: scaleSize(foot.top), paddingHorizontal: scaleSize(foot.side) }]}>
    <View style={styles.entry}>
      <View style={!isWide(letter) && styles.frame}>
        <PosterPicture
          source={textOf(letter.share_ewm)}
          isNeeded
          style={{ width: scaleSize(code.size), height: scaleSize(code.size) }}
        />
        <PosterPicture
          source={webPicture('20201102103219.png')}
          isNeeded
          style={[
            styles.logo,
            {
              width: scaleSize(code.logo),
              height: scaleSize(code.logo),
              left: scaleSize(code.logoAt),
              top: scaleSize(code.logoAt),
            },
          ]}
        />
      </View>
      <Text style={written(foot.size)}>学习入口</Text>
    </View>
    <View style={[styles.signature, { marginTop: scaleSize(foot.signatureTop) }]}>
      <Text style={written(foot.size)}>青禾岚舟学社</Text>
      <Text style={written(foot.size)}>{admissionDay(letter)}</Text>
    </View>
  </View>
);

/**
 * The name may shrink while the words beside it may not, so a name too long even at the smallest
 * scale is cut off in its own line and does not push 学员 out.
 */
const styles = StyleSheet.create({
  letter: { backgroundColor: colors.white, overflow: 'hidden' },
  number: { textAlign: 'right' },
  greeting: { flexDirection: 'row', alignItems: 'center' },
  whole: { flexShrink: 0 },
  name: {
    flexShrink: 1,
    paddingHorizontal: NAME_PADDING,
    // The name stands level with the words beside it.
    paddingTop: scaleSize(3),
    paddingBottom: scaleSize(2),
    borderBottomWidth: scaleSize(1),
    borderBottomColor: '#EBB410',
  },
  words: { justifyContent: 'space-between' },
  foot: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  entry: { alignItems: 'center' },
  frame: {
    padding: scaleSize(6),
    borderWidth: scaleSize(2),
    borderColor: '#F9D056',
    borderRadius: scaleSize(8),
    backgroundColor: colors.white,
  },
  logo: { position: 'absolute' },
  signature: { alignItems: 'flex-end' },
});
