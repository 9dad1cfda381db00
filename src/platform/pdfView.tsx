import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

import { openDocument } from './documents';
import { phone } from './os';

export type PdfViewProps = {
  /** A `file://` path or a web address. */
  source: string;
  onError: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows a PDF: iOS within the app, Android in the phone's own viewer. */
export const PdfView = (props: PdfViewProps) =>
  phone.os === 'ios' ? (
    <View style={props.style}>
      <WebView source={{ uri: props.source }} originWhitelist={['*']} onError={props.onError} onHttpError={props.onError} />
    </View>
  ) : (
    <SystemViewer {...props} />
  );

function SystemViewer({ source, onError, style }: PdfViewProps) {
  const fail = useEffectEvent(() => onError());
  useEffect(() => {
    openDocument(source).catch(() => fail());
  }, [source]);
  return (
    <View style={[styles.page, style]}>
      <Text style={styles.text}>文档已在系统阅读器中打开</Text>
      <Pressable accessibilityRole="button" onPress={() => openDocument(source).catch(onError)}>
        <Text style={styles.link}>再次打开</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, color: '#868686' },
  link: { padding: 12, fontSize: 15, color: '#B07400' },
});
