/*
 * Draws a bar of buttons whose last one, 更多操作, opens and closes a menu above it. The caller
 * decides which steps stand in the bar and which in the menu, and what each does; the first in the
 * bar gets the main look, the others the plain one. The only state kept here is whether the menu
 * is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { ActionBar } from '@/ui/ActionBar';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

/**
 * The title is also the React key, so it has to be unique within its list.
 */
export type Step = { title: string; onPress: () => void };

/** At the foot of the poster: what is mostly done next, and a menu of the rest. */
export function NextSteps({ steps, more }: { steps: Step[]; more: Step[] }) {
  const [showfootnav, setShowfootnav] = useState(false);
  return (
    <View>
      {showfootnav && (
        <View style={styles.menu}>
          {more.map(({ title, onPress }, place) => (
            <Pressable
              key={title}
              style={({ pressed }) => [styles.item, place > 0 && styles.line, pressed && styles.pressed]}
              onPress={() => {
                // Closed before the step is taken, so whoever comes back to this screen finds the
                // menu shut.
                setShowfootnav(false);
                onPress();
              }}
              accessibilityRole="menuitem"
            >
              <Text look="small" lines={1}>
                {title}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
      <ActionBar>
        {steps.map(({ title, onPress }, place) => (
          <MainButton
            key={title}
            title={title}
            look={place ? 'plain' : 'main'}
            onPress={onPress}
            style={styles.button}
          />
        ))}
        <MainButton
          title="更多操作"
          look="plain"
          icon={showfootnav ? 'chevron-down' : 'chevron-up'}
          onPress={() => setShowfootnav(!showfootnav)}
          style={styles.button}
        />
      </ActionBar>
    </View>
  );
}

/**
 * `bottom: '100%'` sets the menu on the upper edge of the bar. Being absolute, it takes no room
 * and covers what lies above instead of moving it.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: margin,
    bottom: '100%',
    zIndex: 2,
    minWidth: '30%',
    marginBottom: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    borderRadius: scaleSize(24),
    backgroundColor: colors.white,
    boxShadow: '0 4px 24px rgba(23, 23, 23, 0.14)',
  },
  item: { height: scaleSize(96), alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  pressed: { opacity: 0.6 },
  button: { flex: 1, paddingHorizontal: 0 },
});
