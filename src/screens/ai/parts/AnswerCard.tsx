/*
 * Supplies the two pieces that frame an answer of the assistant; the answer itself is drawn by
 * whoever uses them. Neither keeps state: the question comes in as `text`, and the button below
 * pushes the `Study` screen with type 3. The foot is a fragment, so its note and its bar become
 * direct children of the surrounding layout and take part in its spacing.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { push } from '@/services/navigation';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

/** Above an answer: the question, beside the assistant's sign. */
export const AskedQuestion = ({ text }: { text: string }) => (
  <View style={styles.question}>
    <View style={styles.sign}>
      <Icon name="sparkles" size={30} color={colors.amber} />
    </View>
    <Text look="heading" selectable style={styles.text}>
      {text}
    </Text>
  </View>
);

/** Below an answer: where it comes from, and the way to courses. */
export const AnswerFoot = () => (
  <>
    <Text look="tiny" center style={styles.origin}>
      内容由AI生成仅供参考学习
    </Text>
    <View style={styles.bar}>
      <SmallButton title="系统学习" icon="book-outline" onPress={() => push('Study', { type: 3 })} />
    </View>
  </>
);

/**
 * The sign has a fixed width and `text` takes the rest of the row, so a long question wraps beside
 * the sign instead of pushing it out.
 */
const styles = StyleSheet.create({
  question: { flexDirection: 'row', gap: scaleSize(16) },
  sign: {
    width: scaleSize(52),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  text: { flex: 1, paddingTop: scaleSize(4) },
  origin: { marginTop: scaleSize(20) },
  bar: {
    alignItems: 'flex-end',
    marginTop: scaleSize(20),
    paddingTop: scaleSize(20),
    borderTopWidth: 1,
    borderColor: colors.line,
  },
});
