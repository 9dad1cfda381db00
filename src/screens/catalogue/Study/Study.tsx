/*
 * Switches one screen between two lists: the courses, fetched here as a record, and the index of
 * question banks, which is a component of its own. The chosen tab is also the screen's title. When
 * the index reports something locked, the screen notes whether it must be bought and opens the
 * shared consultant panel, which is rendered once below either tab.
 */
import { useState } from 'react';

import { same } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Consultant } from '@/shared/consultant/Consultant';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { Courses, type Catalogue } from './Courses';
import { ExamIndex } from './ExamIndex';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * Compared by identity further down, so the state must hold one of these two objects and not a
 * copy.
 */
const COURSES = { id: 3, label: '中医课程' };
const TESTS = { id: 2, label: '课后题库' };

// Everything that can be learned here: all courses, and the self-tests that belong to them
export default function Study({ route }: ScreenProps<'Study'>) {
  // The route's type is read on the first render only: 2 opens the tests, anything else or no type
  // the courses. Later changes of the parameter don't move the tab.
  const [tab, setTab] = useState(same(route.params?.type, TESTS.id) ? TESTS : COURSES);
  const { view } = useRecord<Catalogue>({ url: coreApi.courseList });
  const consultant = useConsultant();
  const [isbuy, setIsbuy] = useState(false);
  return (
    <Screen title={tab.label}>
      <TabLine tabs={[COURSES, TESTS]} current={tab.id} onChange={id => setTab(id === TESTS.id ? TESTS : COURSES)} />
      {tab === COURSES ? (
        <Loaded {...view}>{catalogue => <Courses {...catalogue} />}</Loaded>
      ) : (
        <ExamIndex
          onLocked={mustBuy => {
            // Set along with the panel's opening, so that it appears with the flag of the item
            // just pressed.
            setIsbuy(mustBuy);
            consultant.show();
          }}
        />
      )}
      <Consultant {...consultant} isbuy={isbuy} />
    </Screen>
  );
}
