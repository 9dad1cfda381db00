import { type Area, fail } from '../shared/academy';
import { AUDITOR } from '../shared/people';
import { postLabels, Posts } from './posts';

const labelsOf = (ids = '') =>
  ids.split(',').flatMap(id =>
    postLabels
      .flatMap(({ labels }) => labels)
      .filter(label => label.id === Number(id))
      .map(({ name }) => ({ lable_id: Number(id), lable_name: name.replace('#', '') })),
  );

/** Writing posts, and putting labels to them. */
export const publishing: Area = academy => {
  const posts = academy.record(Posts);
  const found = (id: number) => posts.find(id) ?? fail(404, '这条动态已被删除');

  // Writes for the circle `tid`, or changes the post `topicid`. What is not sent stays as it is.
  academy.post('api/Topic/addTopic', ({ fields, list, number, role, text, viewer }) => {
    const { photos, file, labels, note_type, videourl, video_img } = fields;
    const written = {
      content: text('content', '写下您需要展示发布的内容！'),
      ...(photos && { photos: list('photos') }),
      ...(file && { file: JSON.parse(file) }),
      ...(labels !== undefined && { label_list: labelsOf(labels) }),
      ...(note_type && { note_type: Number(note_type) }),
      ...(videourl && { video_url: videourl, video_img }),
    };
    if (!number('topicid')) {
      // An auditor sees first what learners write.
      posts.add(number('tid') || 1, viewer, { ...written, audit_status: Number(role > 0) });
      return null;
    }
    const post = found(number('topicid'));
    if (post.writer.id !== viewer.id && role !== AUDITOR) fail(403, '您没有权限进行此操作');
    Object.assign(post, written);
    // What was refused waits for an auditor once more.
    if (post.audit_status !== 1) Object.assign(post, { audit_status: 0, reason: '' });
    return null;
  });

  academy.only(AUDITOR).post('api/Topic/saveLabel', ({ number, text }) => {
    found(number('topicid')).label_list = labelsOf(text('labels'));
    return null;
  });
};
