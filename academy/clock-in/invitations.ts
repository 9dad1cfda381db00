/*
 * Draws the pictures for inviting, sets up the page `invite` and answers how many friends have
 * come, who they are and which posters can be sent. The three answers pass through `invited`,
 * which turns away callers who are not signed in and gives staff an empty list. The number of
 * friends, the points and the list itself are taken from the one list in `Friends`, so they agree.
 * Posters are drawn and later offered under the address that `pictureOf` makes.
 */
import { type Academy, type Area, type Call, fail } from '../shared/academy';
import { rowTime } from '../shared/dates';
import { article } from '../shared/html';
import { author, type Person, someone } from '../shared/people';
import { at } from '../shared/pictures/svg';
import { scene } from '../shared/pictures/scenes';
import type { Subject } from '../shared/pictures/herbs';

const SIGN_IN = 4000;
/**
 * The texts below, the page `invite` and one poster write the 50 out, so a new value has to be
 * entered there too. For three friends it gives 3 × 50 = 150, the example in `cul`.
 */
export const INVITE_REWARD = 50;
const CODE = 'oss://Uploads/files/qr/invite.png';

/**
 * The line breaks and blank lines are part of the string and are sent in `app_invite`, so
 * indenting these lines would change the text.
 */
const rule = `一、活动对象
青禾岚舟的全体学员。

二、参与方式
1. 发送邀请海报给好友，好友长按识别二维码后注册；
2. 面对面邀请，好友扫描您的专属二维码后注册。

三、活动奖励
好友注册成功后，您和好友分别获得50片小禾穗，自动存入各自的账户。邀请人数不设上限，多邀多得。

四、注意事项
1. 好友须为首次注册的新用户，同一手机号、同一设备只计一次；
2. 好友注册前请通过您的海报或二维码进入，否则无法计入您的邀请；
3. 如发现虚假注册等作弊行为，学社有权收回已发放的小禾穗；
4. 小禾穗可在积分商城兑换课程、图书和养生好物，不可提现或转让。

如有疑问，请联系您的学习顾问。`;

const cul = `已邀请好友：通过您的海报或二维码注册成功的好友人数。

已获得奖励：邀请人数 × 50片小禾穗。例如邀请了3位好友，即可获得150片。`;

const introduce = `青禾岚舟是一所线上中医学社。在这里，零基础也能系统学习中医：

· 名师课程：从阴阳五行到方剂医案，一节一节讲明白；
· 在线答疑：教授和助教为您解答学习中的疑问；
· 早晚打卡：和同学们一起早睡早起，养成好习惯；
· 学友圈：分享心得，结识志同道合的朋友。

每天十分钟，把健康的智慧带回家。`;

/**
 * `own` holds fields that are spread into the poster's entry in the answer; its mere presence sets
 * `is_spec` to 1.
 */
type Poster = { subject: Subject; title: string; subtitle: string; own?: object };

const posters: Poster[] = [
  { subject: 'lotus', title: '一起学中医', subtitle: '每天十分钟，懂一点养生' },
  {
    subject: 'teapot',
    title: '以茶会友',
    subtitle: '把健康的智慧，分享给在乎的人',
    own: { posterword1: '新茶已备好，只等你来', posterword2: '注册即得50片小禾穗', back_color: '#2F6E35' },
  },
  { subject: 'books', title: '与经典同行', subtitle: '读懂一本书，照顾一家人' },
];

/**
 * The subject alone makes the address, so two posters must not share one: both would be drawn at
 * the same place.
 */
const pictureOf = ({ subject }: Poster) => `Uploads/files/invite/${subject}.jpg`;

/** At the top of the invitation's pages. White words are read on the second. */
function drawTops(academy: Academy) {
  const top = { width: 1500, height: 880, subject: 'goji', title: '邀请好友', subtitle: '一起学中医，一起得小禾穗' };
  // The field is 100 units high and as wide as the proportions ask: 1500 / 880 × 100 is about
  // 170.5.
  academy.picture('app/invite-top.jpg', { width: 1500, height: 880, field: [170.5, 100], shapes: scene('top', top) });
  // The rectangle is 400 wide on a field of 399 (1500 / 376 × 100), so no bare strip is left at
  // the right.
  const shapes =
    scene('list', { width: 1500, height: 376, subject: 'bamboo' }) +
    '<rect width="400" height="100" fill="#B85A0E" opacity=".82"/>';
  academy.picture('app/invite-list.jpg', { width: 1500, height: 376, field: [399, 100], shapes });
}

/** The lower quarter is free: whoever invites stands there, with their code. */
function drawPosters(academy: Academy) {
  const [width, height] = [1224, 1720];
  for (const poster of posters) {
    const address = pictureOf(poster);
    // The scene takes 1320 of 1720 pixels, about 107.8 of the field's 140.5 units. The cream shape
    // starts at 107 and rises to 104 in the middle, so it covers the scene's lower edge, and it
    // ends at 141, just beyond the field. The gold line repeats its upper curve.
    const shapes =
      scene(address, { width, height: 1320, ...poster }) +
      `<path d="M0 107C25 103 75 103 100 107V141H0Z" fill="#FFFBF0"/>` +
      `<path d="M0 107C25 103 75 103 100 107" fill="none" stroke="#E3B04B" stroke-width=".5"/>`;
    academy.picture(address, { width, height, field: [100, 140.5], shapes: at(0, 0, 1, shapes) });
  }
}

/** Who came through the learner's posters and codes, the latest first. They fill more than a page. */
export class Friends {
  /**
   * Times are given after sorting: place 0, with the lowest level, gets `rowTime(3.2)` and place
   * 22 gets `rowTime(179.2)`. Sorting later would break the order of the times.
   */
  readonly list: { friend: Person; addtime: string }[] = Array.from({ length: 23 }, (_, place) => someone(place))
    // Whoever has come far has been here for long.
    .sort((one, other) => one.level - other.level)
    .map((friend, place) => ({ friend, addtime: rowTime(place * 8 + 3.2) }));
}

/** Friends who come through somebody's posters and codes. */
export const invitations: Area = academy => {
  drawTops(academy);
  drawPosters(academy);
  academy.page(
    'invite',
    article('一起来学中医', '青禾岚舟学社', [
      ['您的好友邀请您加入', '下载青禾岚舟应用并注册，您和好友分别获得50片小禾穗。'],
      ['在这里能学到什么', '从一杯茶、一次好眠开始，跟着老师认识中医，照顾自己和家人。'],
    ]),
  );

  const friends = academy.record(Friends).list;
  /** Staff have invited nobody. */
  const invited = ({ isLearner, signedIn }: Call) => {
    // This relies on `fail` leaving the function; if it returned, the caller would go on to the
    // list.
    if (!signedIn) fail(SIGN_IN, '请先登录');
    return isLearner ? friends : [];
  };

  academy.get('api/User/getInviteNum', call => {
    const { head, nickname } = call.viewer;
    // Counted over the whole list, not over a page: 23 friends make 23 × 50 = 1150 points, and
    // staff get 0 for both.
    const { length } = invited(call);
    return {
      invite_num: length,
      integral: length * INVITE_REWARD,
      user: { head: `oss://${head}`, nickname },
      app_invite: { rule, cul, introduce },
    };
  });

  academy.get('api/User/getInviteList', call => ({
    list: call.page(invited(call)).map(({ friend, addtime }) => {
      const { head, nickname, level_img } = author(friend);
      return { head: `oss://${head}`, nickname, level_img, addtime };
    }),
  }));

  academy.get('api/User/invitePoster', call => {
    // Called for its refusal alone, the list is not used. Staff pass it and get the posters as
    // well.
    invited(call);
    return {
      posterList: posters.map(poster => ({
        posterimg: `oss://${pictureOf(poster)}`,
        ewn: CODE,
        is_spec: Number(!!poster.own),
        ...poster.own,
      })),
      head: `oss://${call.viewer.head}`,
      name: call.viewer.nickname,
      posterword1: '我在青禾岚舟学中医',
      posterword2: '邀请你和我一起，慢慢变健康',
    };
  });
};
