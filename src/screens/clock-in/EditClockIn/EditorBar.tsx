/*
 * Draws two tabs that switch the editor's panel and, beside them, the button that starts the
 * picture. It keeps no state: the open tab, the progress and the readiness come from the parent,
 * and presses are merely passed on.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { Icon, type IconName } from '@/ui/Icon';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

type Props = {
  /** 0 backgrounds, 1 texts. */
  txtype: number;
  /**
   * Called with the tab's place in PANELS, even for the tab that is already open.
   */
  onPanel: (txtype: number) => void;
  /**
   * While true, a spinner takes the place of the button's label and further presses are shut out.
   */
  isMaking: boolean;
  /**
   * While false, the button is faded and can't be pressed; the tabs go on working.
   */
  isReady: boolean;
  onMake: () => void;
};

/**
 * The order is part of the meaning: a tab's place is the txtype handed to the parent. Swapping the
 * two entries would open the wrong panel under each title.
 */
const PANELS = [
  { title: '换底图', on: 'image', off: 'image-outline' },
  { title: '换文案', on: 'document-text', off: 'document-text-outline' },
] as const;

/** At the foot of the editor: what is changed, and the way to the picture. */
export function EditorBar({ txtype, onPanel, isMaking, isReady, onMake }: Props) {
  // useFootRoom is a hook although it is called within the style, so no early return may be put
  // before it.
  return (
    <View style={[styles.bar, { paddingBottom: useFootRoom() }]}>
      <View style={styles.panels} accessibilityRole="tablist">
        {PANELS.map(({ title, on, off }, panel) => {
          // With txtype 1 the second tab gets its filled icon and bold ink, and the first one its
          // outline in the muted colour.
          const isOpen = panel === txtype;
          return (
            <Pressable
              key={title}
              style={styles.item}
              onPress={() => onPanel(panel)}
              accessibilityRole="tab"
              aria-selected={isOpen}
            >
              <Label title={title} icon={isOpen ? on : off} isOn={isOpen} />
            </Pressable>
          );
        })}
      </View>
      <Pressable
        style={({ pressed }) => [
          styles.item,
          styles.make,
          (pressed || isMaking) && styles.pressed,
          !isReady && styles.resting,
        ]}
        onPress={onMake}
        disabled={isMaking || !isReady}
        accessibilityRole="button"
      >
        {isMaking ? <Spinner color={colors.ink} /> : <Label title="生成图片" icon="sparkles" isOn />}
      </Pressable>
    </View>
  );
}

/**
 * A fragment without a box of its own, so that icon and text are centred by the pressable around
 * them.
 */
const Label = ({ title, icon, isOn }: { title: string; icon: IconName; isOn: boolean }) => (
  <>
    <Icon name={icon} size={40} color={isOn ? colors.ink : colors.muted} />
    <Text look="note" bold={isOn} color={isOn ? 'ink' : 'muted'}>
      {title}
    </Text>
  </>
);

/**
 * The tabs together get two parts and the button one. As the tabs share theirs equally, each of
 * the three is a third of the bar: 130 each at a width of 390.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.white, boxShadow: '0 -1px 8px rgba(23, 23, 23, 0.06)' },
  panels: { flex: 2, flexDirection: 'row' },
  item: { flex: 1, height: scaleSize(100), alignItems: 'center', justifyContent: 'center' },
  make: { backgroundColor: colors.brand },
  pressed: { opacity: 0.75 },
  resting: { opacity: 0.4 },
});
