/*
 * Signs people in by phone and serves the "me" page and the profile behind it. The phone number
 * decides whose token is handed out; on later calls that token comes back as `role` and
 * `isLearner`, which choose the tools, balances and data shown. Edits go into the shared `Learner`
 * record, which the home pages read as well. The phone and code checks end a call by failing, so
 * they come before anything is changed.
 */
import { medalsOf } from '../clock-in/medals';
import { CARDS } from '../mall/cards';
import { UNUSED, vouchersOf } from '../mall/vouchers';
import { type Area, type Call, fail } from '../shared/academy';
import { art } from '../shared/art';
import { Learner } from '../shared/learner';
import { AUDITOR, author, type Person, staffOf } from '../shared/people';
import { entry, target } from '../shared/targets';

/** What signing in hands out; every other token than the guest's and those of staff belongs to the learner, too. */
const session = { token: '9b1d7c52e0a84f63b8d2f47a6c3e1050', openid: 'oSampleAcademyLearner01' };
/**
 * The ending with the role is what sets staff tokens apart from the learner's.
 */
const staffSession = (role: number) => ({
  token: `${session.token}-staff-${role}`,
  openid: `oSampleAcademy-staff-${role}`,
});

/**
 * The place plus one is the id that `partitionid` stores, so changing the order would change what
 * people have already chosen.
 */
const professions = ['学生', '教师', '医护人员', '企业职员', '自由职业', '公务员', '退休', '其他'];

const toolsOf = ({ id }: Person) => [
  entry('学习课程', 'course', 'MyCourseList'),
  entry('早晚打卡', 'clock', 'Clock'),
  entry('邀请好友', 'invite', 'InviteInfo'),
  entry('个人信息', 'profile', 'PData'),
  entry('我的问答', 'ask', 'wikipediamylist'),
  entry('积分商城', 'shop', 'Iindex'),
  entry('学习报告', 'report', 'LearningReport'),
  entry('我的证书', 'certificate', 'CredentialDetail', { user_id: id }),
  entry('兑换记录', 'order', 'ForRecord'),
  entry('做任务', 'gift', 'Morelist'),
  // Takes up the draft that was opened last.
  entry('向老师提问', 'pen', 'quiz', { taid: 2002, taname: '沈若兰' }),
  entry('问答服务', 'gem', 'buy'),
  entry('问答体验', 'leaf', 'wikipediawelfare'),
  entry('付费订单', 'wallet', 'queorderlist'),
  entry('我的打赏', 'heart', 'exceptionalorderList'),
  entry('留言板', 'letter', 'Leavemsg'),
  entry('学习心得', 'news', 'StudyTips'),
  entry('学习档案', 'camp', 'CampLearningFiles'),
];

/** What staff have to do comes first on their "me" page. */
const work = (role: number) => {
  // Looked up before the role is tested, so `staffOf` has to return somebody for every role, also
  // for guests and the learner.
  const taid = staffOf(role).id;
  if (role === AUDITOR) return [entry('待审核', 'exam', 'checkcomment')];
  if (role !== 1 && role !== 4) return [];
  return [
    entry('待回复', 'ask', 'wikipediatoanslist', { taid }),
    entry('已回复', 'plan', 'wikipediahaveans', { taid }),
    ...(role === 4
      ? [entry('回复名额', 'clock', 'calendarset', { askuserid: taid })]
      : [
          entry('我的医案', 'case', 'mytopiclist', { taid }),
          entry('带班工作', 'camp', 'CampList', { askUserType: 2 }),
        ]),
  ];
};

/**
 * Wants eleven digits, a 1 and then 3 to 9: 13800000001 passes, 12800000001 does not. Otherwise
 * `fail` ends the call.
 */
const checkPhone = ({ text }: Call): string => {
  const phone = text('phone');
  return /^1[3-9]\d{9}$/.test(phone) ? phone : fail(400, '请输入正确的手机号');
};

const checkCode = ({ text }: Call) => {
  if (!/^\d{6}$/.test(text('code'))) fail(400, '验证码不正确，请重新输入');
};

/** Signing in, the "me" page and the learner's own data. */
export const profile: Area = academy => {
  const learner = academy.record(Learner);
  academy.post('api/Sms/getValidCode', call => {
    // The random part runs from 0 to 899999, so the code has six digits without padding.
    const code = String(Math.floor(100000 + Math.random() * 900000));
    console.log(`短信验证码 ${code}（${checkPhone(call)}），任意六位数字都可以登录`);
    return null;
  });

  academy.post('api/Login/mobile_login', call => {
    const phone = checkPhone(call);
    checkCode(call);
    // 13800000002 gives role 2; 13800000003 matches nothing, and the empty array leaves `role`
    // undefined, which means the learner. Staff signing in must not overwrite the learner's phone.
    const [, role] = /^1380000000([124])$/.exec(phone) ?? [];
    if (!role) learner.profile.phone = phone;
    return { ...(role ? staffSession(Number(role)) : session), wx_bind: 1 };
  });

  academy.post('api/Wechat/wxCallBack', () => ({ ...session, phone_bind: 1 }));

  academy.post('api/Index/registerPhone', call => {
    const phone = checkPhone(call);
    checkCode(call);
    if (!call.role) learner.profile.phone = phone;
    return null;
  });

  // Three cases: a guest gets an empty `coin`, staff get '0.00' and zeros, and the learner gets
  // real balances.
  academy.get('api/User/userCenter', ({ signedIn, isLearner, role, viewer }) => ({
    user: signedIn
      ? {
          ...author(viewer),
          id: viewer.id,
          my_medal_count: medalsOf(viewer).length,
          is_admin: Number(role === AUDITOR),
        }
      : { id: 0, head: '', nickname: '登录后开始学习', level_img: '', my_medal_count: 0, is_admin: 0 },
    column: signedIn
      ? {
          coin: (isLearner ? learner.coins.total : 0).toFixed(2),
          integral: isLearner ? learner.points.total : 0,
          card_num: isLearner ? CARDS : 0,
          coupon_num: isLearner ? vouchersOf(UNUSED).length : 0,
        }
      : { coin: '', integral: 0, card_num: 0, coupon_num: 0 },
    my_banner: {
      app_my_banner: [...work(role), ...toolsOf(viewer)],
      app_my_ad: {
        ad_title: '春季研习营',
        img_path: art('bowl-camp', {
          width: 702,
          height: 200,
          title: '春季研习营',
          subtitle: '二十四节气养生，名师带练',
        }),
        ad_target: target('CList'),
      },
    },
    banner: { img_path: art('lotus-me', { width: 750, height: 460 }) },
  }));

  academy.get('api/User/userInfo', ({ role, signedIn, viewer }) => {
    if (!signedIn) return { user: {} };
    if (role) return { user: { ...author(viewer), id: viewer.id, is_zj: 0 } };
    // Ids start at 1, so '1' gives index 0. An id that fits no entry gives an empty name.
    const requireType = professions[Number(learner.profile.partitionid) - 1] ?? '';
    return { user: { ...author(learner), ...learner.profile, id: learner.id, requireType, is_zj: 0 } };
  });

  academy.get('api/User/getRequireType', () => ({
    list: professions.map((sarea_name, index) => ({ id: String(index + 1), sarea_name })),
  }));

  academy.post('api/User/editUserInfo', ({ fields, role }) => {
    if (role) fail(403, '老师的资料由学社统一维护');
    const { head, nickname, introduction, background, birthday, ...rest } = fields;
    if (nickname === '') fail(400, '昵称不能为空');
    // `??` keeps the old value for a field that was not sent, while an empty introduction clears
    // the text. An empty background is ignored instead.
    learner.head = head ?? learner.head;
    learner.nickname = nickname ?? learner.nickname;
    learner.introduction = introduction ?? learner.introduction;
    if (background) learner.background = `oss://${background}`;
    if (birthday !== undefined) learner.profile.birth = birthday;
    // Goes through the keys the profile already has, so unknown fields that were sent are dropped.
    // The phone changes in the sign-in calls, not here.
    for (const field of Object.keys(learner.profile)) {
      if (rest[field] !== undefined && field !== 'phone') learner.profile[field] = rest[field];
    }
    return learner.rewardProfile();
  });
};
