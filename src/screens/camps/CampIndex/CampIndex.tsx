/*
 * Loads one class and shows it through a row of tabs that all work on the same record. A tab is
 * mounted when it is first opened and afterwards only hidden, so it keeps its state while another
 * is in front. The chosen week is held here and not in a tab: each body gets it as plan and
 * changes it through onPlan.
 */
import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { CampItem, CampItemShape } from '../parts/CampItem';
import { firstPlan, readCamp, type Camp, type CampReply } from './camp';
import { CertificateTab } from './CertificateTab';
import { ClassmatesTab } from './ClassmatesTab';
import { ExhibitsTab } from './ExhibitsTab';
import { IntroductionTab } from './IntroductionTab';
import { kindName } from './kinds';
import { ProfessorsTab } from './ProfessorsTab';
import { StudyTab } from './StudyTab/StudyTab';
import { TABS, type TabId, type TabProps } from './tabs';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * The Record over TabId makes the compiler ask for a body whenever a tab is added.
 */
const BODIES: Record<TabId, ComponentType<TabProps>> = {
  introduction: IntroductionTab,
  study: StudyTab,
  exhibits: ExhibitsTab,
  classmates: ClassmatesTab,
  professors: ProfessorsTab,
  certificate: CertificateTab,
};

/** The learning space of one class. */
export default function CampIndex({ route }: ScreenProps<'CampIndex'>) {
  const campId = route.params.traincampid;
  const { record: camp, view } = useRecord<CampReply, Camp>({
    url: campApi.campinfo,
    params: { traincampid: campId },
    read: readCamp,
  });
  const [tab, setTab] = useState<TabId>('introduction');
  // Grows in the order of opening and never shrinks, since leaving a tab must not unmount it.
  const [opened, setOpened] = useState<TabId[]>([tab]);
  const [planId, setPlanId] = useState<Id>();
  const plans = camp?.plans ?? [];
  // An id that is not among the plans falls back to the first plan, but only once the study tab
  // has been opened. Before that plan stays undefined unless a week was chosen.
  const plan = plans.find(({ id }) => same(id, planId)) ?? (opened.includes('study') ? firstPlan(plans) : undefined);

  const openTab = (next: TabId) => {
    setTab(next);
    setOpened(all => (all.includes(next) ? all : [...all, next]));
  };

  return (
    <Screen title={camp && kindName(camp.type)}>
      {camp ? (
        <CampItem item={camp} note handleEntrance={() => push('Entrance', { id: camp.id })} />
      ) : (
        <CampItemShape />
      )}
      <TabLine tabs={TABS} current={tab} onChange={openTab} least={scaleSize(110)} />
      <View style={styles.body}>
        <Loaded {...view}>
          {loaded =>
            opened.map(id => {
              // Needs its capital letter, because JSX takes a lower-case name for a built-in
              // element.
              const Body = BODIES[id];
              const isOpen = id === tab;
              return (
                <View key={id} style={isOpen ? styles.tab : styles.away}>
                  <Body campId={campId} camp={loaded} plan={plan} onPlan={setPlanId} isOpen={isOpen} />
                </View>
              );
            })
          }
        </Loaded>
      </View>
    </Screen>
  );
}

/**
 * display none takes a tab out of sight and out of the layout but leaves it mounted.
 */
const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.ground },
  tab: { flex: 1 },
  away: { display: 'none' },
});
