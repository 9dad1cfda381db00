/*
 * Renders the HTML of `camp.content` on a scrolling page, and nothing at all while the tab is
 * closed or the class has no content.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { HtmlContentView } from '@/ui/HtmlContentView';

import type { TabProps } from './tabs';

/** Pictures fit the phone, and small ones stay small. */
const LOOK = `
  * { box-sizing: border-box }
  body { font-size: 16px; line-height: 1.6 }
  img { display: inline; width: auto !important; max-width: 100% !important }`;

/**
 * The height the content starts with, until the view reports its own.
 */
const UNKNOWN = 400;

/** 简介: the class as its teachers introduce it. */
export function IntroductionTab({ camp, isOpen }: TabProps) {
  // Kept above the early return: closing the tab removes the HTML view but not this state, so on
  // reopening it starts with the last height reported.
  const [height, setHeight] = useState(UNKNOWN);
  if (!camp.content || !isOpen) return null;
  return (
    <ScrollView style={styles.page} tabIndex={0}>
      <HtmlContentView content={camp.content} look={LOOK} startHeight={height} handleSetHeight={setHeight} />
      <View style={styles.end} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { marginTop: scaleSize(8), backgroundColor: colors.white },
  end: { height: 20 },
});
