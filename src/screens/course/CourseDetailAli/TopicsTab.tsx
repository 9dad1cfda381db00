/*
 * Lists the posts about a course and holds what the rows share: following an author and the photo
 * opened in full size. Rows are normalised by `read` as they arrive, so `TopicRow` and the zoom
 * view work from the same picture addresses. A follow is written into the loaded rows first and
 * then followed by an update of the list.
 */
import { useState } from 'react';

import { pictureUrl, stripWatermarkSuffix } from '@/base/mediaUrl';
import { rowsOf, same } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { followAuthor } from '@/shared/posts/actions';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { TabList, type PageEnd } from './TabList';
import { TopicRow } from './TopicRow';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';

/** The circle in which people talk about courses. */
const COURSES = 5;

/** The academy hands out a post as it is, or inside a row of its own. */
const read = (row: TopicRecord): TopicRecord => {
  // Unwrapping comes first, so that the rows in state are plain posts and `row.cid` in `follow`
  // finds the author.
  const post = row.topic ?? row;
  return { ...post, photos: rowsOf(post.photos).map(photo => pictureUrl(photo, 'gridPhoto')) };
};

/** What people write about the course. */
export function TopicsTab({ courseId, pageEnd }: { courseId: Id; pageEnd: PageEnd }) {
  const once = useBusy();
  // Undefined means that the zoom view is closed.
  const [photos, setPhotos] = useState<{ urls: string[]; index: number }>();
  const list = usePagedList<TopicRecord>({
    url: circleApi.topicList,
    params: page => ({ courseId, tid: COURSES, ...page }),
    toRow: read,
  });
  // Keeps the rows on the page while they load again.
  const reload = () => list.refresh({ keepsRows: true });

  const follow = (post: TopicRecord) =>
    once(
      async () => {
        const { subscribe } = await followAuthor(post);
        // Without a new state nothing has changed, so the rows stay as they are.
        if (subscribe === undefined) return;
        // One author may have several posts; all of them change together, so no two rows disagree.
        list.change(rows => rows.map(row => (same(row.cid, post.cid) ? { ...row, subscribe } : row)));
        void list.update();
      },
      { of: post.cid },
    );

  return (
    <>
      <TabList list={list} pageEnd={pageEnd}>
        {post => (
          <TopicRow
            post={post}
            refresh={reload}
            onFollow={() => follow(post)}
            onPhoto={index => setPhotos({ urls: post.photos ?? [], index })}
          />
        )}
      </TabList>
      <ImageZoomModal
        isShowImage={!!photos}
        zoomImages={photos?.urls.map(url => ({ url: stripWatermarkSuffix(url) }))}
        currShowImgIndex={photos?.index}
        callBack={() => setPhotos(undefined)}
      />
    </>
  );
}
