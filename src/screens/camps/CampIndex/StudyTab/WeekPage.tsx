/*
 * Puts together the page of one week: the strip of weeks, pills to choose a section, and the
 * chosen section's content in one paged list. Each section is a hook that returns its parts
 * (above, list, row, below, sheets, reload), and the page places them without knowing what they
 * hold. The chosen section is state of this page, and goes back to the timetable with a tap on a
 * week or when the tab is left.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { useAppEvent } from '@/services/events';
import { PagedList } from '@/ui/PagedList';
import { Pills } from '@/ui/Pills';
import { isLastPlan, type Plan } from '../camp';
import { useExams } from './ExamsSection';
import { useNotes } from './NotesSection';
import { PlanStrip } from './PlanStrip';
import { useQuestions } from './QuestionsSection';
import { useTimetable } from './TimetableSection';

import type { TabProps } from '../tabs';
import type { Section } from './section';

type SectionId = 'timetable' | 'questions' | 'notes' | 'exams';

/** Pulled down like the others: a browser draws a page anew, from its top, when that comes or goes. */
const NO_ROWS = { dataArray: [], onRefresh: () => {} };

type Props = TabProps & { plan: Plan };

/** One week: its timetable, questions, notes and exams, below the strip of all weeks. */
export function WeekPage({ isOpen, onPlan, ...of }: Props) {
  const { camp, plan } = of;
  // The reset below sets state while rendering: React then renders again at once, before the
  // children, and the condition is false the second time, which ends it.
  const [chosen, choose] = useState<SectionId>('timetable');
  // Whoever comes back from another tab begins with the timetable.
  if (!isOpen && chosen !== 'timetable') choose('timetable');
  const isLast = isLastPlan(camp.plans, plan);
  // At most one of the questions, notes and exams is open at a time, and none while the tab is
  // closed. With 'notes' chosen, questions and exams get isOpen false.
  const study = (id: SectionId) => ({ ...of, isLast, isOpen: isOpen && chosen === id });
  // All four hooks run at each render, as React needs the same hooks in the same order. This also
  // lets a section keep its state while another is shown.
  const sections: Record<SectionId, Section> = {
    // It is read with the week, whichever section is shown.
    timetable: useTimetable({ ...study('timetable'), isOpen }),
    questions: useQuestions(study('questions')),
    notes: useNotes(study('notes')),
    exams: useExams(study('exams')),
  };
  // A section may leave out its list, row or foot. The timetable has neither list nor row and so
  // stands on an empty list.
  const { above, list = NO_ROWS, row = () => null, below } = sections[chosen];
  useAppEvent('changeDom', () => {
    if (isOpen && chosen !== 'timetable') sections[chosen].reload?.();
  });

  // The height of the strip with its heading. The list gets it as firstRowAt while the tab is
  // open, and 0 while it is closed or nothing has been measured.
  const [headHeight, setHeadHeight] = useState(0);
  const head = (
    <View style={styles.head} onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
      <PlanStrip
        plans={camp.plans}
        current={plan.id}
        moment={`${isOpen} ${chosen}`}
        onPress={id => {
          // A tap on a week leads to its timetable. For the week already shown no new id would
          // cause a reading, so the timetable is reloaded by hand.
          choose('timetable');
          if (same(id, plan.id)) sections.timetable.reload?.();
          else onPlan(id);
        }}
      />
    </View>
  );
  const choices: { value: SectionId; label: string }[] = [
    { value: 'timetable', label: '学习课表' },
    { value: 'questions', label: '问题反馈' },
    { value: 'notes', label: isLast ? '结业心得' : '学习心得' },
  ];
  // Exams are offered in classes of type 0 or 1; in others the hook still runs, but stays closed,
  // as it cannot be chosen.
  if (same(camp.type, 0) || same(camp.type, 1)) choices.push({ value: 'exams', label: '章节考试' });

  // The list is told apart by week and section, as in "11 notes". The sheets of all sections are
  // drawn outside it, whichever is chosen, so one that is in use does not vanish with its section.
  return (
    <>
      <PagedList
        {...list}
        of={`${plan.id} ${chosen}`}
        firstRowAt={isOpen ? headHeight : 0}
        hasStarted
        renderItemView={row}
        refreshmsg="正在加载中..."
        contentStyle={styles.page}
        listHeaderView={() => (
          <>
            {head}
            <Pills choices={choices} isChosen={id => id === chosen} onPress={choose} narrow style={styles.sections} />
            {above}
          </>
        )}
      />
      {below}
      {Object.entries(sections).map(([id, { sheets }]) => (
        <Fragment key={id}>{sheets}</Fragment>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(60) },
  head: { backgroundColor: colors.white },
  sections: {
    gap: scaleSize(12),
    paddingHorizontal: margin,
    paddingVertical: scaleSize(24),
    backgroundColor: colors.white,
  },
});
