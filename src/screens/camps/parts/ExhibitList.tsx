/*
 * Lists the exhibits of a class page by page, opens one in detail and shows its pictures in full
 * size. Events from other screens keep it current, either by a new reading or by a change to a
 * single row. While paused, the list is told not to read and the full pictures stay hidden.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf, wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { PagedList } from '@/ui/PagedList';
import { ExhibitItem } from './ExhibitItem';

import type { Id } from '@/services/routeTypes';
import type { Exhibit } from './exhibit';

type Props = {
  campId: Id;
  /** 1 for the assistant's own view. */
  type?: 1;
  /** Out of sight: it is read when it is shown again. */
  paused?: boolean;
};

/** The exhibits of a class. Whatever is written about them elsewhere, the list follows. */
export function ExhibitList({ campId, type, paused }: Props) {
  // Holds all pictures of the pressed exhibit and the place to start from; undefined means closed.
  const [shown, setShown] = useState<{ photos: string[]; first: number }>();
  // Counts the exhibits added while this is mounted. Its text is the list's of, so one addition
  // turns '0' into '1'.
  const [published, setPublished] = useState(0);
  const { view, update, patch } = usePagedList<Exhibit>({
    url: campApi.displayList,
    // A type left out stays undefined here; only the assistant's own view gives 1.
    params: page => ({ ...page, type, traincampid: campId }),
    paused,
    keepsRows: true,
  });
  useAppEvent('changeDom', () => void update());
  // An added exhibit raises the counter, and a comment adds one to the figure of its row, from 4
  // to 5. Whatever else comes is laid over the row as it is, so its fields must be named like
  // those of an exhibit.
  useAppEvent('changeExhibit', change => {
    if (change.oper === 'add') setPublished(published + 1);
    else if (change.oper === 'comment') patch(change.id, row => ({ commentnums: wholeNumber(row.commentnums) + 1 }));
    else patch(change.id, change);
  });
  return (
    <>
      <PagedList
        {...view}
        // Whoever publishes one sees it at the top.
        of={String(published)}
        renderItemView={item => (
          <ExhibitItem
            item={item}
            handlePic={first => setShown({ photos: rowsOf(item.img_paths), first })}
            handleTurnDetail={() => push('ExhibitDetail', { id: item.id })}
          />
        )}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={styles.page}
      />
      <ImageZoomModal
        isShowImage={!!shown && !paused}
        zoomImages={shown?.photos.map(photo => ({ url: pictureUrl(photo) }))}
        currShowImgIndex={shown?.first}
        callBack={() => setShown(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(40) },
});
