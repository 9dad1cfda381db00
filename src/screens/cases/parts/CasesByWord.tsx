import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { CaseList, useCases } from '@/shared/cases/CaseList';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';

import type { ReactNode } from 'react';

type Props = {
  content: string;
  /** Hears every search. */
  onSearch?: (text: string) => void;
  /** A press beside the text. */
  onFrame?: () => void;
  keepsRows?: boolean;
  /** Over the list, once it is there. */
  children?: ReactNode;
  /** What the list leaves free for it. */
  room?: number;
};

/** Cases that hold a word; without one, all of them. */
export function CasesByWord({ content, onSearch, onFrame = Keyboard.dismiss, keepsRows, children, room }: Props) {
  const [search, setSearch] = useState({ text: content, times: 0 });
  const cases = useCases({
    params: page => ({ ...page, keywords: search.text.trim() || undefined }),
    of: search,
    keepsRows,
  });
  const insertSearch = (text: string) => {
    Keyboard.dismiss();
    onSearch?.(text);
    setSearch({ text, times: search.times + 1 });
  };
  return (
    <SearchScreen
      field={
        <SearchField
          hint="看看你有没有感兴趣的医案"
          keyWord={content}
          onSearch={insertSearch}
          onFrame={onFrame}
          style={styles.field}
        />
      }
    >
      <CaseList cases={cases} contentStyle={{ paddingBottom: room }} />
      {cases.list.view.hasStarted && children}
    </SearchScreen>
  );
}

const styles = StyleSheet.create({ field: { flex: 1, marginLeft: scaleSize(16) } });
