/*
 * Lists the classes page by page and opens the one that is pressed. `usePagedList` reads the rows,
 * its `view` feeds `PagedList`, and the route's params decide the wording for an empty list and
 * the screen that a press opens.
 */
import { Pressable, StyleSheet } from 'react-native';

import { same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { classStaff } from '@/shared/people/roles';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { CampItem, type CampRecord } from './parts/CampItem';

import type { ScreenProps } from '@/services/routeTypes';

/** The learner's classes; an assistant comes from here to what waits in each. */
export default function CampList({ route }: ScreenProps<'CampList'>) {
  // The screen can be opened without params, hence the empty record.
  const { type, askUserType } = route.params ?? {};
  const { view } = usePagedList<CampRecord>({ url: campApi.trlist });
  // Both screens take the same `traincampid`, so the name is all that differs; without
  // `askUserType` it is `CampIndex`.
  const opened = classStaff(askUserType).assists ? 'TaCamp' : 'CampIndex';
  return (
    <Screen title="学习班">
      <PagedList
        {...view}
        isSeparator
        isshowempy
        emptymsg={same(type, 0) ? '暂无精修班' : '暂无强化班'}
        renderItemView={camp => (
          <Pressable
            style={({ pressed }) => pressed && styles.pressed}
            onPress={() => push(opened, { traincampid: camp.id })}
            accessibilityRole="button"
          >
            <CampItem item={camp} type="list" />
          </Pressable>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
