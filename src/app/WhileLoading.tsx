import { Suspense, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** An empty page for the moment in which a screen's code is loaded. */
export const WhileLoading = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<BlankPage />}>{children}</Suspense>
);

export const BlankPage = () => <View style={styles.blank} />;

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: '#ffffff' } });
