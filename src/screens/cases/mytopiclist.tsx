/*
 * Lists the cases of the assistant whose id comes in as taid, sent as teacherId with type 1 and
 * the paging of each request.
 */
import { CaseList, useCases } from '@/shared/cases/CaseList';
import { Screen } from '@/ui/Screen';

import type { ScreenProps } from '@/services/routeTypes';

// The cases of one teaching assistant
export default function CasesOfAssistant({ route }: ScreenProps<'mytopiclist'>) {
  const cases = useCases({
    params: page => ({ ...page, teacherId: route.params?.taid, type: 1 }),
    keepsRows: true,
  });
  return (
    <Screen title="话题">
      <CaseList cases={cases} isOwn />
    </Screen>
  );
}
