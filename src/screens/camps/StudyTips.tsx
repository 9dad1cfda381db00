import { Pressable, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { replaceScreen } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { Avatar } from '@/shared/people/Avatar';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Tip = {
  /** The author. */
  cid: Id;
  head?: string;
  name?: string;
  traincampname?: string;
  content?: string;
  add_time?: string;
  /** The academy gives notes no id here; they are numbered as they arrive. */
  number: number;
  /** A long text is shown whole. */
  isshow: boolean;
};

let lastNumber = 0;
const arrived = (tip: Tip): Tip => ({ ...tip, number: (lastNumber += 1), isshow: false });

/** What learners of all camps have written about their weeks. */
export default function StudyTips({ route }: ScreenProps<'StudyTips'>) {
  const { view, patch } = usePagedList<Tip>({
    url: campApi.TraincampNewsList,
    toRow: arrived,
    idOf: tip => tip.number,
  });
  // The author's page takes the place of this one.
  const openAuthor = (customerId: Id) =>
    replaceScreen(route.key, 'MainCenter', { customerId, refresh: view.onRefresh });
  return (
    <Screen title="学习心得">
      <PagedList
        {...view}
        isSeparator
        renderItemView={tip => (
          <TipRow
            tip={tip}
            onAuthor={() => openAuthor(tip.cid)}
            onFold={() => patch(tip.number, ({ isshow }) => ({ isshow: !isshow }))}
          />
        )}
      />
    </Screen>
  );
}

type RowProps = { tip: Tip; onAuthor: () => void; onFold: () => void };

const TipRow = ({ tip, onAuthor, onFold }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.author}>
      <Avatar head={tip.head} size={80} onPress={onAuthor} />
      <View style={styles.names}>
        <Text bold lines={1}>
          {tip.name}
        </Text>
        <Text look="note" lines={1} style={textOf(tip.traincampname).startsWith('《') && styles.quoted}>
          {tip.traincampname}
        </Text>
      </View>
    </View>
    <Content text={textOf(tip.content)} unfolded={tip.isshow} onFold={onFold} />
    <Text look="note">{tip.add_time}</Text>
  </View>
);

const FOLD = 66;

/** Covers what the tag leaves of the character below its left side. */
const EDGE = { colors: ['#FFFFFF00', colors.white, colors.white], start: { x: 0, y: 0 }, end: { x: 1, y: 0 } } as const;

type ContentProps = { text: string; unfolded: boolean; onFold: () => void };

/** A long text shows three lines, with a tag over the end of the third. */
function Content({ text, unfolded, onFold }: ContentProps) {
  if (text.length <= FOLD) return <Text>{text}</Text>;
  return (
    <View>
      <Text lines={unfolded ? undefined : 3}>{text}</Text>
      <Pressable style={unfolded ? styles.fold : styles.tag} onPress={onFold} hitSlop={12} accessibilityRole="button">
        {!unfolded && <LinearGradient {...EDGE} style={styles.edge} />}
        <Text color="name">{unfolded ? '收起' : '...全文'}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: scaleSize(16), paddingHorizontal: margin, paddingVertical: scaleSize(28) },
  author: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  names: { flex: 1 },
  // The sign has its ink at the right half of its square.
  quoted: { marginLeft: -scaleSize(5) },
  tag: { position: 'absolute', right: 0, bottom: 0, paddingLeft: scaleSize(8), backgroundColor: colors.white },
  edge: { position: 'absolute', top: 0, bottom: 0, right: '100%', width: scaleSize(52) },
  fold: { alignSelf: 'flex-end' },
});
