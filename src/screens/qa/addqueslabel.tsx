import { goBack } from '@/services/navigation';
import { LabelPage } from '@/shared/labels/LabelPage';
import { bareLabel, type ChosenLabel, type LabelGroup } from '@/shared/labels/labels';

import type { ScreenProps } from '@/services/routeTypes';

const OF_QUESTIONS = 3;

/** The labels that the question has already, by their names. */
const heldOf = (groups: LabelGroup[], names: string[]): ChosenLabel[] =>
  groups
    .flatMap(({ labels = [] }) => labels)
    .filter(({ name }) => names.some(held => name === `#${held}`))
    .map(({ id, name }) => ({ lable_id: id, lable_name: bareLabel(name) }));

// Choosing labels for a question that is being answered
export default function AddQuesLabel({ route }: ScreenProps<'addqueslabel'>) {
  const { askid = 0, label_list = [], refresh } = route.params ?? {};
  const handleOK = (labels: ChosenLabel[] = []) => {
    refresh?.({ askid, labels });
    goBack();
  };
  return <LabelPage type={OF_QUESTIONS} held={groups => heldOf(groups, label_list)} onOK={handleOK} />;
}
