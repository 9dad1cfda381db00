/*
 * Stacks a picture, a sentence, an optional smaller line and an optional button, all centred. Text
 * and picture have defaults, so it can be used without any props. The caller's styles come after
 * the built-in ones and win over them.
 */
import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Text } from './Text';

type Props = {
  /**
   * The default stands in only for `undefined`; an empty string leaves the sentence blank.
   */
  emptymsg?: string;
  /** An address, a path on the image host, or a picture that ships with the app. */
  emptyimg?: ImageSourcePropType | string;
  nodatastyle?: StyleProp<ViewStyle>;
  emptymsgstyle?: StyleProp<TextStyle>;
  /**
   * Left out when it is empty, together with its top margin.
   */
  subtitle?: string;
  emptysubtitlestyle?: StyleProp<TextStyle>;
  btnView?: ReactNode;
};

/** A picture and a sentence where there is nothing to list. */
export function CampNoData({
  emptyimg = 'app/nolist.png',
  emptymsg = '暂无信息',
  subtitle,
  btnView,
  ...styling
}: Props) {
  // Strings go through `pictureUrl`, the default path too; a bundled picture is already a source
  // and passes unchanged.
  const source = typeof emptyimg === 'string' ? { uri: pictureUrl(emptyimg) } : emptyimg;
  return (
    <View style={[styles.column, styling.nodatastyle]}>
      <Image source={source} style={styles.picture} />
      <Text center style={[styles.text, styling.emptymsgstyle]}>
        {emptymsg}
      </Text>
      {subtitle ? (
        <Text look="note" center style={[styles.subtitle, styling.emptysubtitlestyle]}>
          {subtitle}
        </Text>
      ) : null}
      {btnView}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  picture: { width: scaleSize(500), height: scaleSize(280), resizeMode: 'contain' },
  text: { marginTop: scaleSize(16) },
  subtitle: { marginTop: scaleSize(8) },
});
