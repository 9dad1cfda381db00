/*
 * Lets a question be typed, given more room, emptied and sent. The text and the open state live in
 * the parent and come in as props, so that the parent can put a question back; only whether the
 * field has the focus is kept here. Arrows and clearing share one step that resizes the panel and
 * focuses the field again, while sending closes it and gives the focus up.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon, type IconName } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { QuestionInput } from '../parts/QuestionInput';

type Props = {
  text: string;
  setText: (text: string) => void;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  onSend: (question: string) => void;
};

/** From this length on a question may have the whole screen. */
const LONG = 128;

/** Where further questions are typed. Open, it covers the conversation. */
export function AskPanel({ text, setText, isOpen, setOpen, onSend }: Props) {
  const input = useRef<TextInput>(null);
  const [isInUse, setInUse] = useState(false);
  // Only this check trims. A question that isn't blank is sent with its outer spaces and line
  // feeds.
  const isBlank = !text.trim();

  const change = (open: boolean) => {
    setOpen(open);
    // The field has to find its new place first.
    setTimeout(() => input.current?.focus(), 100);
  };
  const clear = () => {
    setText('');
    change(false);
  };
  const sendTypedQuestion = () => {
    // The button can also be pressed while the focused field is blank; it merely looks plain then.
    if (isBlank) return;
    setText('');
    setOpen(false);
    // With the text emptied too, this takes the lower bar away without waiting for onBlur.
    setInUse(false);
    input.current?.blur();
    // `text` still holds what this render was given, though the field has been emptied. Emptying
    // must come first: the parent puts a failed question back only where nothing else is typed.
    onSend(text);
  };

  return (
    <>
      {isOpen && (
        <View style={styles.bar}>
          <Pressable onPress={clear} hitSlop={12} accessibilityRole="button">
            <Text look="small" color="muted">
              清空
            </Text>
          </Pressable>
          <Arrow name="chevron-down" label="收起" onPress={() => change(false)} />
        </View>
      )}
      <QuestionInput
        ref={input}
        highest={isOpen ? 475 : 150}
        style={isOpen && styles.open}
        value={text}
        onChangeText={setText}
        onFocus={() => setInUse(true)}
        onBlur={() => setInUse(false)}
      />
      {(isInUse || !isBlank) && (
        <View style={styles.bar}>
          {text.length > LONG && !isOpen && <Arrow name="chevron-up" label="展开" onPress={() => change(true)} />}
          <View style={styles.send}>
            <SmallButton title="发送" look={isBlank ? 'plain' : 'main'} onPress={sendTypedQuestion} />
          </View>
        </View>
      )}
    </>
  );
}

const Arrow = ({ name, label, onPress }: { name: IconName; label: string; onPress: () => void }) => (
  <Pressable onPress={onPress} hitSlop={12} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name={name} size={40} color={colors.muted} />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: scaleSize(16) },
  open: { flexShrink: 1 },
  send: { marginLeft: 'auto' },
});
