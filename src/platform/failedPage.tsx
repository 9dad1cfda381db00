/*
 * A white page that fills its parent and is one single button: a press anywhere calls `onRetry`,
 * and loading again is left to the caller.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

/** In a frame whose page can't be reached. */
export const FailedPage = ({ onRetry }: { onRetry: () => void }) => (
  <Pressable style={styles.failed} onPress={onRetry} accessibilityRole="button">
    <Text style={styles.text}>网页打不开，点击重试</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  text: { fontSize: 15, color: '#6B6B6B' },
  failed: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
});
