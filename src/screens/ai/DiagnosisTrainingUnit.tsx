/*
 * Lists the units of the training as a path of numbered cards and opens the practice from those
 * that are not locked. The list is a constant, and each card gets its look, its word and whether
 * it can be pressed from the unit's status alone. The progress is merely shown; it does not unlock
 * anything.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { push } from '@/services/navigation';
import { Card, cardPage } from '@/ui/Card';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { ProgressBar } from './parts/ProgressBar';
import { Badge, Xiaolan } from './parts/Training';

type Unit = {
  /**
   * Serves as the React key and so must be unique. The number on the card comes from the position
   * in the list.
   */
  id: number;
  title: string;
  desc: string;
  /**
   * Exactly one value per unit: 'current' is highlighted and can be pressed, 'open' can be
   * pressed, 'locked' can't.
   */
  status: 'current' | 'open' | 'locked';
  /** Per cent. */
  progress: number;
};

/**
 * The order is the order on the screen. Moving an entry changes its number, so the third entry
 * always shows 3 whatever its id is.
 */
const TRAINING_UNITS: Unit[] = [
  { id: 1, title: '表里辨证', desc: '先判断病位在表还是在里', status: 'current', progress: 70 },
  { id: 2, title: '寒热辨证', desc: '抓住寒象、热象的关键线索', status: 'open', progress: 25 },
  { id: 3, title: '虚实辨证', desc: '看邪正盛衰，分清虚与实', status: 'open', progress: 0 },
  { id: 4, title: '阴阳总纲', desc: '把表里寒热虚实合起来看', status: 'locked', progress: 0 },
  { id: 5, title: '八纲综合辨证', desc: '用案例练完整辨证思路', status: 'locked', progress: 0 },
];

/**
 * Keyed by the status, so a new status needs its word here.
 */
const STATUS = { current: '继续', open: '可练', locked: '待解锁' };

// The units of the training's first part
export default function DiagnosisTrainingUnit() {
  // The tip names the first unit in its own text, so it has to be changed by hand when another
  // unit becomes the current one.
  return (
    <Screen title="八纲辨证训练" cards>
      <ScrollView contentContainerStyle={cardPage}>
        <View style={styles.tip}>
          <Xiaolan size={112} />
          <View style={styles.bubble}>
            <Text look="small" bold color="green">
              青禾小岚提醒
            </Text>
            <Text look="small">今天先练“表里辨证”。不要急着背答案，先抓病位线索。</Text>
          </View>
        </View>
        <Text look="heading" style={styles.heading}>
          八纲辨证路径
        </Text>
        {TRAINING_UNITS.map((unit, place) => (
          <UnitCard key={unit.id} unit={unit} number={place + 1} />
        ))}
      </ScrollView>
    </Screen>
  );
}

/**
 * Current and locked are two separate marks, and an open unit has neither. It then gets the plain
 * border, a muted word and an amber bar, but can still be pressed.
 */
function UnitCard({ unit: { title, desc, status, progress }, number }: { unit: Unit; number: number }) {
  const isCurrent = status === 'current';
  const isLocked = status === 'locked';
  // A locked card gets no handler at all instead of one that does nothing. The other two kinds
  // both push the practice.
  return (
    <Card
      onPress={isLocked ? undefined : () => push('DiagnosisTrainingPractice')}
      style={[styles.unit, isCurrent && styles.current, isLocked && styles.locked]}
    >
      <Badge number={number} isCurrent={isCurrent} />
      <View style={styles.words}>
        <View style={styles.top}>
          <Text look="heading" lines={1} style={styles.title}>
            {title}
          </Text>
          <Text look="note" color={isCurrent ? 'green' : 'muted'} bold={isCurrent}>
            {STATUS[status]}
          </Text>
        </View>
        <Text look="small" color="soft">
          {desc}
        </Text>
        <View style={styles.progress}>
          <ProgressBar progress={progress} color={isCurrent ? 'green' : 'amber'} />
        </View>
      </View>
    </Card>
  );
}

/**
 * Every card has a border, white on white, so that the green one of the current unit changes the
 * colour without moving the content. The title may shrink, which keeps the status word whole
 * beside a long one.
 */
const styles = StyleSheet.create({
  tip: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginHorizontal: margin },
  bubble: {
    flex: 1,
    gap: scaleSize(4),
    padding: scaleSize(24),
    borderRadius: corner.card,
    borderTopLeftRadius: scaleSize(6),
    backgroundColor: colors.white,
  },
  heading: { marginHorizontal: margin, marginTop: scaleSize(8) },
  unit: { flexDirection: 'row', gap: scaleSize(20), borderWidth: 1, borderColor: colors.white },
  current: { borderColor: colors.green },
  locked: { opacity: 0.66 },
  words: { flex: 1, gap: scaleSize(6) },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleSize(16) },
  title: { flexShrink: 1 },
  progress: { marginTop: scaleSize(12) },
});
