/*
 * Shows a card of headings for a week, each of which unfolds its text on a tap. The hook holds the
 * places of the open panels, and the component takes that state as props, so whoever calls the
 * hook decides how long panels stay open while the texts change. A place counts just the headings
 * that have text, in the order of HEADERS.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

/**
 * The keys are also the fields read from the texts, and their order here is the order on the
 * screen.
 */
const HEADERS = {
  problem: '带着问题来学习',
  study_style: '学习方式',
  study_claim: '学习要求',
  time_claim: '时间要求',
  gain: '学习收获',
};

type Field = keyof typeof HEADERS;

export type PanelTexts = Partial<Record<Field, string>>;

/** A second tap so soon after the first was none. */
const TAP = 200;

/** Which panels are open, by their place: those stay open in the next week. */
export function useOpenPanels() {
  const [open, setOpen] = useState<number[]>([]);
  // One ref serves all panels, so a quick tap on a second heading is dropped as well.
  const tapped = useRef(0);
  const toggle = (place: number) => {
    const now = Date.now();
    // 150 ms after the last tap that counted, a tap is dropped; 200 ms after it, one counts. A
    // dropped tap does not renew the time.
    if (now - tapped.current < TAP) return;
    tapped.current = now;
    setOpen(all => (all.includes(place) ? all.filter(other => other !== place) : [...all, place]));
  };
  return { open, toggle };
}

type Props = ReturnType<typeof useOpenPanels> & { texts: PanelTexts };

/** What to know about the week, folded; what has no text is left out. */
export function Panels({ texts, open, toggle }: Props) {
  // Blank text such as two spaces trims to nothing and takes its heading along. The rest close
  // ranks: with just study_style and gain filled, their places are 0 and 1.
  const filled = (Object.keys(HEADERS) as Field[]).filter(field => textOf(texts[field]).trim());
  if (filled.length === 0) return null;
  return (
    <Card style={styles.card}>
      {filled.map((field, place) => {
        const isOpen = open.includes(place);
        return (
          <View key={field} style={place > 0 && styles.divided}>
            <Pressable
              style={styles.header}
              onPress={() => toggle(place)}
              accessibilityRole="button"
              aria-expanded={isOpen}
            >
              <Text bold style={styles.title}>
                {HEADERS[field]}
              </Text>
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={32} color={colors.muted} />
            </Pressable>
            {isOpen && (
              <Text color="soft" style={styles.text}>
                {texts[field]}
              </Text>
            )}
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 0 },
  divided: { borderTopWidth: scaleSize(1), borderColor: colors.line },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: scaleSize(96) },
  title: { flex: 1 },
  text: { paddingBottom: scaleSize(28) },
});
