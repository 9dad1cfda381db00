/*
 * Offers an assistant's tasks for one class as a column of cards, each of which opens its own
 * screen. The cards are drawn from `ENTRIES` alone, and the class id from the route is handed on
 * to whichever screen is opened.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { push } from '@/services/navigation';
import { Card, cardPage } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * The order here is the order on the screen. `route` also serves as the React key, so no two
 * entries may share one. A further task needs its route added to the union, and that screen has to
 * manage with `traincampid` as its sole parameter.
 */
const ENTRIES: { title: string; icon: IconName; route: 'CheckExam' | 'TaTopics' | 'TainterActive' }[] = [
  { title: '批改试卷', icon: 'document-text-outline', route: 'CheckExam' },
  { title: '发表展示内容', icon: 'images-outline', route: 'TaTopics' },
  { title: '与学员互动', icon: 'chatbubbles-outline', route: 'TainterActive' },
];

/** What an assistant does for a class. */
export default function TaCamp({ route }: ScreenProps<'TaCamp'>) {
  const { traincampid } = route.params;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={[cardPage, styles.page]}>
      {ENTRIES.map(entry => (
        <Card key={entry.route} onPress={() => push(entry.route, { traincampid })} style={styles.entry}>
          <View style={styles.picture}>
            <Icon name={entry.icon} size={56} color={colors.brown} />
          </View>
          <Text look="heading" style={styles.title}>
            {entry.title}
          </Text>
          <Icon name="chevron-forward" size={36} color={colors.faint} />
        </Card>
      ))}
    </ScrollView>
  );
}

/**
 * `title` takes the width that the picture and the arrow leave, which keeps the arrow at the right
 * edge however short the title is.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { paddingTop: scaleSize(24) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(28) },
  picture: {
    width: scaleSize(104),
    height: scaleSize(104),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    backgroundColor: colors.cream,
  },
  title: { flex: 1 },
});
