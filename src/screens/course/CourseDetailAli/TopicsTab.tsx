import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { pictureUrl, stripWatermarkSuffix } from '@/base/mediaUrl';
import { rowsOf } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { followText, subscribe } from '@/shared/people/follow';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { TabList, type PageEnd } from './TabList';
import { TopicRow, type Topic } from './TopicRow';

import type { Id } from '@/services/routeTypes';

/** The circle in which people talk about courses. */
const COURSES = 5;

/** The academy hands out a post as it is, or inside a row of its own. */
type Row = Topic & { topic?: Topic };

const read = (row: Row): Topic => {
  const post = row.topic ?? row;
  return { ...post, photos: rowsOf(post.photos).map(photo => pictureUrl(photo, 'gridPhoto')) };
};

/** What people write about the course. */
export function TopicsTab({ courseId, pageEnd }: { courseId: Id; pageEnd: PageEnd }) {
  const once = useBusy();
  const [photos, setPhotos] = useState<{ urls: string[]; index: number }>();
  const list = usePagedList<Topic>({
    url: circleApi.topicList,
    params: page => ({ courseId, tid: COURSES, ...page }),
    toRow: read,
  });
  const reload = () => list.refresh({ keepsRows: true });

  const follow = (post: Topic, isFollowing: boolean) =>
    once(async () => {
      const agreed = await subscribe(post.cid, isFollowing);
      // Who has to follow the official account first follows nobody yet.
      if (!agreed || (isFollowing && agreed.wx_official_ewm)) return;
      list.patch(post.id, { subscribe: isFollowing ? 1 : 0 });
      CONST.WToast(followText(isFollowing));
      reload();
    });

  return (
    <>
      <TabList list={list} pageEnd={pageEnd}>
        {post => (
          <TopicRow
            post={post}
            refresh={reload}
            onFollow={isFollowing => follow(post, isFollowing)}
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
