import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { push } from '@/services/navigation';
import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { Icon, type IconName } from '@/ui/Icon';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { StudyMonth, studiedThisMonth } from '@/ui/StudyMonth';
import { isOne } from '@/base/text';
import { Card } from './Card';
import { figure, parseStudyDays, type Study, type StudyInfo } from './snapshot';

const CELL = (CONST.width - scaleSize(112)) / 7;

/** The course studied last: the way back into it. */
export const LastCourse = ({ info, onPress }: { info: StudyInfo; onPress: () => void }) => (
  <Pressable style={styles.last} onPress={onPress} accessibilityRole="button">
    <Image
      source={pictureUrl(info.course_img || settings.defaultCover)}
      style={styles.cover}
      contentFit="contain"
      transition={200}
    />
    <View style={styles.names}>
      <Text style={styles.course} numberOfLines={1}>
        {info.course_name}
      </Text>
      <Text style={styles.chapter} numberOfLines={2}>
        {info.chapter_name || '继续当前章节'}
      </Text>
    </View>
    <Icon name="chevron-forward" size={36} color="#C9C4BA" />
  </Pressable>
);

export const StudyGuide = ({ study, onStudy, onPlan }: { study: Study; onStudy: () => void; onPlan: () => void }) =>
  study.info?.course_name ? (
    <Card title="您上次学习到" link={isOne(study.info.ischeck) ? '去评估' : undefined} onLink={onPlan}>
      <LastCourse info={study.info} onPress={onStudy} />
    </Card>
  ) : null;

export function StudyCalendar({ study }: { study: Study }) {
  const entries = figure<unknown>(study, 'studyDays', undefined);
  if (!Array.isArray(entries) || entries.length === 0) return null;
  const studied = parseStudyDays(entries);
  return (
    <Card title="您的学习日历" link={studiedThisMonth(studied)}>
      <StudyMonth studied={studied} cellWidth={CELL} />
    </Card>
  );
}

const FIGURES: { label: string; name: string; unit: string; color: string; icon: IconName }[] = [
  { label: '累计学习天数', name: 'totalStudyDay', unit: '天', color: '#2F6E35', icon: 'calendar-outline' },
  { label: '累计学习时长', name: 'totalStudyHours', unit: '小时', color: '#9A6400', icon: 'time-outline' },
  { label: '累计场景练习', name: 'totalScene', unit: '个', color: '#D28A00', icon: 'layers-outline' },
];

export const LearningReport = ({ study }: { study: Study }) =>
  Number(figure(study, 'totalStudyHours', 0)) !== 0 ? (
    <Card title="您的学习报告" link="查看完整报告" onPress={() => push('LearningReport')}>
      <Text style={styles.promise}>
        您的每一步积累，都会让未来的<Text style={styles.calm}>自己更从容</Text>。
      </Text>
      <View style={styles.figures}>
        {FIGURES.map(({ label, name, unit, color, icon }) => (
          <View key={name} style={styles.figure}>
            <View style={[styles.figureIcon, { backgroundColor: `${color}1A` }]}>
              <Icon name={icon} size={36} color={color} />
            </View>
            <Text style={[styles.value, { color }]} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.75}>
              {figure(study, name, 0)}
              <Text style={styles.unit}>{unit}</Text>
            </Text>
            <Text style={styles.figureLabel}>{label}</Text>
          </View>
        ))}
      </View>
    </Card>
  ) : null;

const styles = StyleSheet.create({
  last: { flexDirection: 'row', alignItems: 'center' },
  cover: { width: scaleSize(240), height: scaleSize(180), borderRadius: scaleSize(16), backgroundColor: '#F3F0E8' },
  names: { flex: 1, marginHorizontal: scaleSize(24) },
  course: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  chapter: {
    marginTop: scaleSize(14),
    fontSize: CONST.global.fiveSize,
    lineHeight: scaleSize(40),
    color: CONST.global.basicLightColor,
  },
  promise: { marginBottom: scaleSize(28), fontSize: CONST.global.fiveSize, color: '#5F5B54' },
  calm: { fontWeight: 'bold', color: '#2F6E35' },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
  figureIcon: {
    width: scaleSize(72),
    height: scaleSize(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(36),
  },
  value: { marginTop: scaleSize(14), fontSize: scaleSize(44), fontWeight: 'bold' },
  unit: { fontSize: CONST.global.sixSize, fontWeight: '400' },
  figureLabel: { marginTop: scaleSize(4), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
});
