import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';
import { WebView } from 'react-native-webview';

export type PdfViewProps = {
  /** A `file://` path or a web address. */
  source: string;
  onError: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows a PDF that can be scrolled and enlarged. Addresses are for iOS, whose web view loads and keeps documents itself. */
export const PdfView = ({ source, onError, style }: PdfViewProps) => (
  <View style={style}>
    {source.startsWith('file:') ? (
      <PdfRendererView source={source} style={styles.fill} onError={onError} />
    ) : (
      <WebView source={{ uri: source }} originWhitelist={['*']} onError={onError} onHttpError={onError} />
    )}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
