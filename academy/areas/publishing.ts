/*
 * Writes and edits posts and sets their labels. Labels come in as comma-separated ids, which
 * `labelsOf` looks up in `postLabels` and turns into pairs of id and name; both routes store its
 * result on the post as `label_list`.
 */
import { postLabels } from '../posts';
import { fail } from '../router';
import type { Area } from '.';

const labelsOf = (ids = '') =>
  ids.split(',').flatMap(id =>
    postLabels
      .flatMap(({ labels }) => labels)
      .filter(label => label.id === Number(id))
      .map(({ name }) => ({ lable_id: Number(id), lable_name: name.replace('#', '') })),
  );

/** Writing posts, and putting labels to them. */
export const publishing: Area = (router, { posts }) => {
  const found = (id: unknown) => posts.find(id) ?? fail(404, '这条动态已被删除');

  // Writes for the circle `tid`, or changes the post `topicid`. What is not sent stays as it is.
  router.post('api/Topic/addTopic', ({ fields, number }) => {
    const { content, photos, file, labels, note_type, videourl, video_img } = fields;
    if (!content?.trim()) fail(400, '写下您需要展示发布的内容！');
    // A field that wasn't sent is no key of this object, so `Object.assign` below keeps the post's
    // old value. `labels` is compared with undefined because an empty text still counts as sent.
    const written = {
      content,
      ...(photos && { photos: JSON.parse(photos) }),
      ...(file && { file: JSON.parse(file) }),
      ...(labels !== undefined && { label_list: labelsOf(labels) }),
      ...(note_type && { note_type: Number(note_type) }),
      ...(videourl && { video_url: videourl, video_img }),
    };
    if (number('topicid')) Object.assign(found(fields.topicid), written);
    else posts.add(number('tid') || 1, written);
    return null;
  });

  router.post('api/Topic/saveLabel', ({ fields }) => {
    // Replaces the whole list, even when `labels` isn't sent.
    found(fields.topicid).label_list = labelsOf(fields.labels);
    return null;
  });
};
