/*
 * Fetches the course list and draws it as groups, each with a heading and a card of courses.
 * Loaded takes the state of the request and hands the record to its child function, which goes
 * through the groups and their courses. A press on a course opens its detail page with nothing but
 * the id.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Img } from '@/ui/Img';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { playCount, type CourseCard, type CourseGroup } from './parts/courses';

/**
 * Shared by the picture and the frame around it, so that the rounded frame clips the picture
 * without gaps.
 */
const COVER = { width: scaleSize(160), height: scaleSize(192) };

// The courses with what they are about; only the academy opens it
export default function Courselist() {
  const { view } = useRecord<{ list?: CourseGroup[] }>({ url: coreApi.courseList });
  // A group without courses keeps its heading but gets no card, which would otherwise stand there
  // empty. Groups are keyed by their place, courses by their id, so ids must differ within a
  // group.
  return (
    <Screen title="学习中医" cards>
      <Loaded {...view}>
        {({ list }) => (
          <ScrollView contentContainerStyle={styles.page}>
            {rowsOf(list).map(({ name, courses }, place) => (
              <View key={place} style={styles.group}>
                <View style={styles.heading}>
                  <View style={styles.mark} />
                  <Text look="heading">{name}</Text>
                </View>
                {rowsOf(courses).length > 0 && (
                  <Card style={styles.card}>
                    {rowsOf(courses).map(course => (
                      <Course key={course.id} course={course} />
                    ))}
                  </Card>
                )}
              </View>
            ))}
          </ScrollView>
        )}
      </Loaded>
    </Screen>
  );
}

/**
 * Without `img` no address is built, and Img gets the empty value as it is. The name and `mem` are
 * cut to one line each, which keeps the words beside the cover from growing.
 */
const Course = ({ course: { id, name, img, mem, view_num } }: { course: CourseCard }) => (
  <Pressable
    style={({ pressed }) => [styles.course, pressed && styles.pressed]}
    onPress={() => navigate('CourseDetailAli', { id })}
    accessibilityRole="button"
  >
    <View style={styles.cover}>
      <Img imgUrl={img && pictureUrl(img, 'listCourseCover')} {...COVER} />
    </View>
    <View style={styles.words}>
      <Text bold lines={1}>
        {name}
      </Text>
      <View style={styles.line}>
        <Text look="note" lines={1} style={styles.grow}>
          {mem}
        </Text>
        <Icon name="chevron-forward" size={32} color={colors.faint} />
      </View>
      <View style={styles.line}>
        <Icon name="play-circle-outline" size={28} color={colors.muted} />
        <Text look="tiny">{playCount(view_num)}</Text>
      </View>
    </View>
  </Pressable>
);

/**
 * The cover has a fixed size and `words` takes the rest of the row; `grow` does the same for
 * `mem`, which pushes the arrow to the right edge even when the text is short or missing.
 */
const styles = StyleSheet.create({
  page: { gap: scaleSize(32), paddingTop: scaleSize(12), paddingBottom: scaleSize(60) },
  group: { gap: scaleSize(20) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(14), marginHorizontal: scaleSize(32) },
  mark: { width: scaleSize(8), height: scaleSize(32), borderRadius: corner.round, backgroundColor: colors.brand },
  card: { gap: scaleSize(32) },
  course: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24) },
  pressed: { opacity: 0.7 },
  cover: { ...COVER, overflow: 'hidden', borderRadius: corner.small, backgroundColor: colors.sand },
  words: { flex: 1, gap: scaleSize(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  grow: { flex: 1 },
});
