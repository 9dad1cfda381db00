/*
 * Lays out the certificate that `Poster` hands over for capture, with a line about the score
 * outside of it. The ground and the QR code are both marked as needed, so the picture depends on
 * their loading. The texts are fitted to the fixed space: a name of ten characters becomes eight
 * and dots, course and chapter are held to one and two lines, and a time that cannot be read as a
 * date leaves its line empty.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { Poster, PosterPicture } from '@/shared/sharing/Poster';
import { Span, Text } from '@/ui/Text';
import { getdate, shortName, type PosterProps } from './poster';

/** For an excellent score; the score itself stands above what is shared. */
export const Certificate = ({ info, ewm, poster }: PosterProps) => (
  <View style={styles.column}>
    <Text center>
      您在本节自测练习中获得<Span style={styles.score}>{wholeNumber(info.score)}</Span>分
    </Text>
    <View style={styles.shadow}>
      <Poster of={poster} style={styles.certificate}>
        <PosterPicture
          source={pictureUrl('app/certificate.png')}
          isNeeded
          style={StyleSheet.absoluteFill}
          resizeMode="stretch"
        />
        <Text look="heading" center lines={1} style={styles.name}>
          {shortName(info.name)}
        </Text>
        <Text look="small" center lines={1} style={styles.course}>
          你在<Span style={styles.brown}>{info.course_name}</Span>
        </Text>
        <Text look="small" center lines={2} style={styles.course}>
          {' '}
          <Span style={styles.brown}>{info.chapter_name}</Span>中
        </Text>
        <Text look="note" color="ink" bold center>
          成绩优异，特授此证书
        </Text>
        <View style={styles.foot}>
          <View style={styles.entry}>
            <PosterPicture source={ewm} isNeeded style={styles.code} />
            <Text style={styles.small}>学习入口</Text>
          </View>
          <View style={styles.sender}>
            <Text style={styles.small}>青禾岚舟学社</Text>
            <Text style={styles.small}>{getdate(info.addtime)}</Text>
          </View>
        </View>
      </Poster>
    </View>
  </View>
);

/**
 * The certificate has a fixed size, and its ground is stretched to fill it. `paddingTop` sets
 * where the name begins on that ground. `foot` is placed from the bottom edge, so a chapter name
 * that takes two lines does not push the QR code and the date down. The shadow belongs to a view
 * around the poster and is no part of it.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: scaleSize(32) },
  score: { fontSize: scaleSize(44), fontWeight: 'bold', color: colors.honey },
  shadow: { boxShadow: '0 6px 24px rgba(138, 90, 0, 0.18)' },
  certificate: {
    width: scaleSize(648),
    height: scaleSize(472),
    alignItems: 'center',
    paddingTop: scaleSize(150),
    backgroundColor: '#FFFDF5',
  },
  name: { width: scaleSize(560) },
  course: { width: scaleSize(560), lineHeight: scaleSize(36) },
  brown: { color: '#846B28' },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: scaleSize(42),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingRight: scaleSize(64),
  },
  entry: { width: scaleSize(190), alignItems: 'center' },
  code: { width: scaleSize(66), height: scaleSize(66) },
  sender: { alignItems: 'flex-end' },
  small: { fontSize: scaleSize(20), lineHeight: scaleSize(30) },
});
