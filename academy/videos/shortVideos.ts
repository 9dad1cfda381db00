import { type Academy, beside, type Call, fail } from '../shared/academy';
import { collect, like } from '../shared/marks';
import { ASSISTANT, AUDITOR, PROFESSOR } from '../shared/people';
import { likeSaid, talkAbout } from '../shared/talk';
import { type Clip, Clips, labels } from './clips';

/** A `type` of likes; 2 and 3 are comments and replies. */
const VIDEO = 1;

/** Short videos: as pages of a pager, as lists by label and word, and each alone. */
export function shortVideos(academy: Academy) {
  const clips = academy.record(Clips);
  const { discussion } = clips;
  const found = (id: number) => clips.find(id) ?? fail(404, '这个视频已下架');
  const shown = (rows: Clip[], { page }: Call) => ({
    list: page(rows).map(row => clips.show(row)),
  });

  // Who comes from a search or a label asks for page 2 with the video that was chosen, which then leads that page.
  academy.get('api/Index/indexVideoUrlList', call => {
    const { list } = shown(clips.list, call);
    const chosen = clips.find(call.number('id'));
    if (call.number('pageNo') !== 2 || !chosen) return { list };
    return { list: [clips.show(chosen), ...list.filter(({ id }) => id !== chosen.id)] };
  });

  academy.get('api/Video/videoList', call => shown(clips.list, call));

  academy.get('api/Indexnotoken/geVideoLabelList', () =>
    beside({ list: labels.map(({ id, name }) => ({ id, name })) }),
  );

  // By a word, by a label, or (`is_jx`) the best of all.
  academy.get('api/Indexnotoken/indexVideoList', call => {
    const label = call.number('label_id');
    const word = call.text('keyword').trim();
    const rows = (label ? clips.of(label) : clips.list).filter(({ name, course_name }) =>
      `${name}${course_name}`.includes(word),
    );
    return shown(call.number('is_jx') ? rows.filter(({ id }) => id % 2) : rows, call);
  });

  academy.get('api/Video1/getHotVideo', () =>
    beside({
      list: clips.list
        .toSorted((a, b) => b.viewed - a.viewed)
        .slice(0, 10)
        .map(({ id, name }) => ({ id, name })),
    }),
  );

  academy.get('api/Video/getVideoInfo', ({ number, role }) => {
    const clip = found(number('id'));
    const share_ewm = `oss://Uploads/files/qr/video-${clip.id}.png`;
    return { video: { ...clips.show(clip), share_ewm, user_type: role } };
  });

  // What stands on the poster of a video: who invites, and a code that leads to the page on which it was found.
  academy.get('api/Video1/getVideoDetail', ({ number, signedIn, viewer }) => {
    const { id } = found(number('id'));
    return beside({
      video: {
        title: '青禾岚舟',
        sub_title: '长按识别，和我一起学中医',
        qrcode: `oss://Uploads/files/qr/video-${id}-${number('page')}.png`,
        head: signedIn ? `oss://${viewer.head}` : '',
        nickname: signedIn ? viewer.nickname : '青禾岚舟学社',
      },
    });
  });

  academy.post('api/Video/like', call => {
    const { number } = call;
    if (number('type') === VIDEO) like(found(number('id')), call);
    else likeSaid(discussion, call);
    return null;
  });

  academy.post('api/Video/collect', call => {
    const clip = found(call.number('id'));
    clip.collectnums += collect(clip, call);
    return null;
  });

  academy.post('api/Video/addViewedVideo', ({ number }) => ({ viewed: ++found(number('id')).viewed }));

  talkAbout(academy, discussion, 'videoId', {
    list: 'api/Video/commentList',
    replies: 'api/Video/replyList',
    comment: 'api/Video/comment',
    reply: 'api/Video/reply',
    moderate: 'api/Video/setComment',
  });
  // The pagers' own calls for the same comments.
  talkAbout(academy, discussion, 'videoId', {
    list: 'api/Video1/commentList',
    replies: 'api/Video1/repliesList',
    comment: 'api/Video1/comment',
    reply: 'api/Video1/reply',
  });
  academy.only(ASSISTANT, AUDITOR, PROFESSOR).post('api/Video1/setComment', ({ number }) => {
    const said = discussion.find(number('commentId')) ?? fail(404, '这条评论已被删除');
    if (number('operate') === 2) said.is_top = said.is_top ? 0 : 1;
    else discussion.remove(said.id);
    return null;
  });
}
