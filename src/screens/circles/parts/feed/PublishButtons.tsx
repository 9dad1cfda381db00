import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { gate } from '@/services/request';
import { MainButton } from '@/ui/MainButton';

/** Above the end of a feed: each of them leads to a page to write on. */
export const PublishButtons = ({ pages }: { pages: (() => void)[] }) => (
  <View style={[styles.buttons, { bottom: useFootRoom(scaleSize(40)) }]}>
    {pages.map((open, place) => (
      <MainButton
        key={place}
        title="发表动态"
        icon="chevron-forward"
        onPress={() => void gate(open)}
        style={styles.button}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  buttons: { position: 'absolute', alignSelf: 'center', gap: scaleSize(16) },
  button: { boxShadow: '0 4px 14px rgba(138, 90, 0, 0.18)' },
});
