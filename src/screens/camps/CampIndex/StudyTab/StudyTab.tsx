/*
 * Shows the page of the chosen week, or, when no week is chosen, the strip of weeks above a notice
 * that there is no plan. In both cases a tap on a week goes to the same onPlan of the tab.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { CampNoData } from '@/ui/CampNoData';
import { PlanStrip } from './PlanStrip';
import { WeekPage } from './WeekPage';

import type { TabProps } from '../tabs';

/** 学习: the weeks of the class, and what the chosen one brings. */
export function StudyTab({ plan, ...tab }: TabProps) {
  // WeekPage gets no key, so it stays mounted from one week to the next and keeps its state.
  if (plan) return <WeekPage {...tab} plan={plan} />;
  return (
    <ScrollView>
      <View style={styles.weeks}>
        <PlanStrip plans={tab.camp.plans} onPress={tab.onPlan} />
      </View>
      <CampNoData emptymsg="暂无学习计划" nodatastyle={styles.empty} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  weeks: { paddingBottom: scaleSize(28), backgroundColor: colors.white },
  empty: { marginTop: scaleSize(80) },
});
