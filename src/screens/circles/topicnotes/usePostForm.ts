/*
 * Holds a member's post while it is written, and sends it. submit checks the text and stores the
 * pictures, then submitAxios asks mayPublish, waits for the film where the post is one, and sends.
 * Success tells the opener through refresh and closes the screen; a stop before that leaves the
 * screen open with what was written.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { settings } from '@/base/settings';
import { isOne, same } from '@/base/text';
import { pickVideo, type Picked } from '@/platform/picker';
import { circleApi } from '@/services/endpoints';
import { withMediaPermission } from '@/services/MsgInfo';
import { closeScreen } from '@/services/navigation';
import { videoName } from '@/services/ossUpload';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePictures } from '@/shared/pictures/usePictures';
import { useUpload } from '@/shared/pictures/useUpload';
import { PHOTOS, VIDEO, type TopicRecord } from '@/shared/posts/post';
import { isWritten, mayPublish } from '../parts/writing/publish';

import type { PostChange } from '@/services/events';
import type { Id, Label, ScreenProps } from '@/services/routeTypes';

const MOST_PICTURES = 9;

/** A video as a post keeps it. */
export type Film = { videoId: Id; videourl: string; coverurl: string };

/**
 * The callback hands its pick out through the outer variable, so the result stays undefined if it
 * does not run.
 */
async function chooseVideo(): Promise<Picked | undefined> {
  let picked: Picked | undefined;
  await withMediaPermission(async () => (picked = await pickVideo()));
  return picked;
}

/** What kind of post it is: what it has tells, where it does not say so itself. */
const kindOf = ({ id, note_type, photos }: Partial<TopicRecord>): Id => {
  // A text such as '2' counts and is returned as it stands; '0' or a missing value falls through
  // to the contents.
  if (Number(note_type)) return note_type!;
  // A post without an id starts with pictures. A saved one with id 5 and no photos comes out as
  // VIDEO.
  return !id || photos?.length ? PHOTOS : VIDEO;
};

/** A post that is being written, and the way it goes out. */
export function usePost(post: Partial<TopicRecord>, { route, navigation }: ScreenProps<'topicnotes'>) {
  const { id, is_note, topicid = 0, refresh } = route.params ?? {};
  const [content, setContent] = useState(post.content ?? '');
  const [choosed, setChoosed] = useState<Id>(() => kindOf(post));
  const [labels, setLabels] = useState<Label[]>(post.label_list ?? []);
  const pictures = usePictures({ kept: post.photos, limit: MOST_PICTURES });
  const video = useUpload<Film>({
    first: { videoId: post.videoId ?? 0, videourl: post.video_url ?? '', coverurl: post.video_img ?? '' },
    pick: chooseVideo,
    nameOf: videoName,
    // The cover comes from the settings, not from the film that was picked.
    valueOf: (_, { url }) => ({
      videoId: '',
      videourl: url,
      coverurl: CONST.global.ossImgUrl + settings.videoCover,
    }),
  });
  const [isSending, setIsSending] = useState(false);
  const once = useBusy(setIsSending);

  const submitAxios = async (images: string[]) => {
    if (!(await mayPublish())) return;
    // A video that is still on its way goes along; pictures need not wait for it.
    const film = same(choosed, VIDEO) ? await video.store() : video.value;
    // Without a stored film the attempt ends here, before anything is sent.
    if (!film) return;
    const photos = JSON.stringify(images);
    // The form may hold pictures and a film at once; the chosen kind decides which of them is
    // sent.
    const published = await send(circleApi.addTopic, {
      tid: id,
      type: isOne(is_note) ? 1 : 0,
      course_id: 0,
      course: '',
      content,
      topicid,
      labels: labels.map(({ lable_id }) => lable_id).join(','),
      note_type: choosed,
      ...(same(choosed, PHOTOS) && { photos }),
      ...(same(choosed, VIDEO) && { videoId: film.videoId, videourl: film.videourl, video_img: film.coverurl }),
    });
    if (!published) return;
    CONST.WToast('发表成功！');
    // Unlike the request, this carries photos and film fields together whatever the kind, and
    // labels as a list instead of joined ids.
    const edited: PostChange = { oper: 'edit', topicid, content, photos, labels, choosed: Number(choosed), ...film };
    // A topicid of 41 reports an edit; the default 0 reports an added post.
    refresh?.(Number(topicid) > 0 ? edited : { oper: 'add' });
    closeScreen(route.key);
  };
  const submit = () =>
    once(async () => {
      // Checked first, so a text that does not pass starts no picture upload.
      if (!isWritten(content)) return;
      const images = await pictures.store();
      // No question over another screen that was opened meanwhile.
      if (images && navigation.isFocused()) await submitAxios(images);
    });

  return { content, setContent, choosed, setChoosed, labels, setLabels, pictures, video, isSending, submit };
}
