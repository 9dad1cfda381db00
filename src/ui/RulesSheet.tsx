import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HtmlContentView } from './HtmlContentView';
import { Sheet } from './Sheet';

type Props = Omit<ComponentProps<typeof Sheet>, 'children' | 'keyboard'> & {
  title: string;
  /** An HTML fragment of the academy's. */
  content?: string;
};

/** What the academy has laid down, to be read over the screen. Its height is the sheet's, however long it is. */
export const RulesSheet = ({ content, panelStyle, ...sheet }: Props) => (
  <Sheet {...sheet} panelStyle={[styles.panel, panelStyle]}>
    <ScrollView style={styles.page}>
      <HtmlContentView content={content} look="body { padding: 16px }" />
    </ScrollView>
  </Sheet>
);

const styles = StyleSheet.create({ panel: { height: '70%' }, page: { flex: 1 } });
