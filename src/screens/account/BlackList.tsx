/*
 * Lists the people the user has blocked and takes one off the list after a question. The rows come
 * page by page from usePagedList, and its view drives the PagedList. A removal runs from the row's
 * button through the question to the server, and only then back into the same list object.
 */
import { Pressable } from 'react-native';

import { coreApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { confirm } from '@/ui/confirm';
import { CONST } from '@/base/CONST';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { usePagedList } from '@/services/usePagedList';
import { PersonRow } from '@/shared/people/PersonRow';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Blocked = { id: Id; head?: string; nickname?: string; level_img?: string; add_time?: string };

export default function BlackList() {
  // The reply's data is itself the array of rows, so it is handed on unchanged.
  const list = usePagedList({ url: coreApi.blockedList, rows: (data: Blocked[]) => data });

  const handleOutBlocked = async ({ id }: Blocked) => {
    if (!(await confirm('确认将对方移除黑名单？'))) return;
    await getFetch(coreApi.outBlocked, { id }, reply => {
      // The row goes only after a good reply; a refused request leaves it in place, so that the
      // screen doesn't run ahead of the server.
      if (!isOk(reply)) return;
      CONST.WToast('黑名单移除成功！');
      list.remove(id);
    });
  };

  return (
    <Screen title="黑名单">
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        renderItemView={person => (
          <PersonRow person={person} note={person.add_time} inList>
            <Pressable onPress={() => handleOutBlocked(person)} hitSlop={12} accessibilityRole="button">
              <Text look="small" color="honey">
                移除黑名单
              </Text>
            </Pressable>
          </PersonRow>
        )}
      />
    </Screen>
  );
}
