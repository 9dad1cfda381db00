/*
 * Lists cases in one of two ways, chosen by the route's `type`. With 1, which is also the default,
 * `content` is a word to search for and the ask button is shown; with another value it is a label,
 * and the cases carrying it are listed under tabs for their order.
 */
import { useState } from 'react';

import { same } from '@/base/text';
import { appStores } from '@/services/stores';
import { CaseList, useCases } from '@/shared/cases/CaseList';
import { ASK_ROOM, AskSubmitButton } from '@/shared/questions/AskSubmitButton';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { CasesByWord } from './parts/CasesByWord';
import { ORDERS } from './parts/orders';

import type { ScreenProps } from '@/services/routeTypes';

// Cases found by a word, or all that carry a label
export default function CaseSearchList({ route }: ScreenProps<'YASearchList'>) {
  const { content = '', type = 1 } = route.params ?? {};
  if (!same(type, 1)) return <ByLabel content={content} />;
  return (
    <CasesByWord content={content} onSearch={appStores.storeYaSearch.changeVal} keepsRows room={ASK_ROOM}>
      <AskSubmitButton />
    </CasesByWord>
  );
}

/**
 * A component of its own because the screen chooses by an early return, and hooks may not be
 * called conditionally.
 */
function ByLabel({ content }: { content: string }) {
  const [titleId, setTitleId] = useState(1);
  // `titleId` is both the requested order and `of`, so the two change together with the tab.
  const cases = useCases({
    params: page => ({ ...page, label: content, type: 0, order: titleId }),
    of: titleId,
    keepsRows: true,
  });
  return (
    <Screen title={`#${content}`}>
      <TabLine tabs={ORDERS} current={titleId} onChange={setTitleId} onAgain={() => void cases.list.refresh()} />
      <CaseList cases={cases} />
    </Screen>
  );
}
