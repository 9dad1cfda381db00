/*
 * Draws the recommended path as nested lists: sections with a coloured bar, groups with a badge,
 * and courses that can be pressed. Texts, colours and order come ready in the sections, and
 * nothing is sorted or filtered here apart from the figure for tests. A press hands the whole
 * course up through Group and PathCard to the screen, which decides where it leads.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Span, Text } from '@/ui/Text';
import { hasAny, type ReportCourse } from '../parts/courseFigures';
import { KeyBadge } from './KeyBadge';

import type { CourseGroup, PathSection } from './report';

/**
 * Shared by PathCard and Group, which pass the callback on unchanged. It gets the course and not
 * just its id, because the screen also reads isbuy from it.
 */
type Press = { onCourse: (course: ReportCourse) => void };

/** All courses in the order in which the academy recommends them. */
export const PathCard = ({ sections, onCourse }: Press & { sections: PathSection[] }) => (
  <Card title="推荐系统学习路径" marked="under">
    {sections.map(section => (
      <View key={section.title} style={[styles.section, { borderLeftColor: section.bar }]}>
        <View style={styles.head}>
          <View style={styles.grow}>
            <Text bold>{section.title}</Text>
            <Text look="note">{section.desc}</Text>
          </View>
          <Text look="tiny" color="white" style={[styles.pill, { backgroundColor: section.color }]}>
            {section.pill}
          </Text>
        </View>
        {section.groups.map(group => (
          <Group key={group.title} group={group} onCourse={onCourse} />
        ))}
      </View>
    ))}
  </Card>
);

/**
 * The key joins id and position, so a course listed twice in a group still gets two different
 * keys: '7-0' and '7-3'. Sections and groups are keyed by title alone, so titles must differ among
 * neighbours. The figure for tests is left out where hasAny finds none in examTotal; the other two
 * always stand.
 */
const Group = ({ group, onCourse }: Press & { group: CourseGroup }) => (
  <View style={styles.group}>
    <View style={styles.title}>
      <KeyBadge text={group.key} color={group.color} />
      <View style={styles.grow}>
        <Text look="small" bold>
          {group.title}
        </Text>
        <Text look="tiny">{group.desc}</Text>
      </View>
    </View>
    {group.courses.map((course, i) => (
      <Pressable
        key={`${course.id}-${i}`}
        style={({ pressed }) => [styles.course, pressed && styles.pressed]}
        onPress={() => onCourse(course)}
        accessibilityRole="button"
      >
        <View style={styles.name}>
          <Text look="small" bold lines={2} style={styles.words}>
            {course.name}
          </Text>
          <Text look="tiny" style={styles.status}>
            {course.status}
          </Text>
        </View>
        <View style={styles.figures}>
          <Figure label="学" text={course.study} />
          {hasAny(course.examTotal) && <Figure label="测" text={course.test} />}
          <Figure label="练" text={course.practice} />
        </View>
      </Pressable>
    ))}
  </View>
);

function Figure({ label, text }: { label: string; text: string }) {
  // '2/9' becomes done '2' and rest ['9'], so the 2 is green and '/9' plain. A text without a
  // slash is all done, with rest empty, and is green as a whole. Further slashes are put back by
  // the join: '1/2/3' shows '1' and '/2/3'.
  const [done, ...rest] = text.split('/');
  return (
    <Text look="note">
      {label}{' '}
      <Span bold color="green">
        {done}
      </Span>
      {rest.length ? `/${rest.join('/')}` : ''}
    </Text>
  );
}

/**
 * The name starts from 60% of the row and grows into what is left. A state that doesn't fit beside
 * that wraps to the next line, where flex-start keeps its background as narrow as its words.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  section: {
    gap: scaleSize(16),
    marginBottom: scaleSize(24),
    padding: scaleSize(20),
    borderLeftWidth: scaleSize(8),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(16) },
  pill: { paddingHorizontal: scaleSize(18), borderRadius: corner.round, overflow: 'hidden' },
  group: { gap: scaleSize(14) },
  title: { flexDirection: 'row', gap: scaleSize(14), marginTop: scaleSize(8) },
  course: { gap: scaleSize(8), padding: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.white },
  pressed: { opacity: 0.7 },
  // A long state stands under the name.
  name: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(12) },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: '60%' },
  status: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(14),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  figures: { flexDirection: 'row', gap: scaleSize(36) },
});
