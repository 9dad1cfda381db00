import { type Area, fail } from '../shared/academy';
import { art } from '../shared/art';
import { rowTime, time } from '../shared/dates';
import { escapeText } from '../shared/pictures/svg';
import { target } from '../shared/targets';

const notices: [title: string, picture: string, text: string][] = [
  ['您的学习周报已生成', 'report', '这一周您学习了 4 天，完成 6 个章节。点开学习报告，看看自己的进步。'],
  ['《岐黄入门》更新了两节新课', 'course', '第二十三讲“防治原则”、第二十四讲“四时养生”已经上线，欢迎继续学习。'],
  ['您的提问已被教授回答', 'ask', '周明远教授回答了您的问题，记得及时查看并评价。'],
  ['小禾穗到账通知', 'wallet', '邀请好友奖励的 50 小禾穗已经到账，可在积分商城兑换好物。'],
  ['恭喜获得“月满勋章”', 'gift', '您已连续打卡三十天，新的勋章已经点亮，快去分享给同学吧。'],
  ['班级作业批改完成', 'exam', '秦小川助教已批改您的第三次作业，评语和得分可以在“我的 - 学习班”查看。'],
  ['您关注的桂花载酒发布了新动态', 'profile', '她分享了一道秋日药膳，去学友圈看看吧。'],
  ['代金券即将到期', 'shop', '您有一张 20 元代金券将在三天后到期，记得使用。'],
  ['证书已经颁发', 'certificate', '您通过了《岐黄入门》第一阶段的测试，荣誉证书已放入“我的证书”。'],
  ['学习计划提醒', 'plan', '今天的计划是《岐黄入门》第八讲“肺与大肠”，大约需要二十分钟。'],
  ['系统维护通知', 'clock', '本周日 2:00 - 4:00 进行系统维护，期间视频播放可能短暂中断，敬请谅解。'],
  ['您的评论有新的回复', 'ask', '桂花载酒回复了您在“药膳厨房”的评论，去看看她说了什么。'],
  ['《四季药膳》上新：大暑消暑', 'course', '一碗三豆汤，一壶荷叶茶，夏天也可以吃得舒服。'],
  ['随堂测试成绩单', 'exam', '您在“阴阳之道”的测试中得了 80 分，错题已经收进错题集。'],
  ['好友接受了您的邀请', 'invite', '青黛已加入青禾岚舟，两位都获得了 50 小禾穗。'],
  ['上月学习小结', 'report', '上个月您学习了 17 天，比前一个月多 3 天。慢慢走，也会走很远。'],
  ['您的动态被设为精选', 'gift', '您在“课程讨论”发布的学习心得被更多同学看见了。'],
  ['学习顾问给您留言', 'profile', '学习中有任何问题，都可以在“我的”页面联系学习顾问。'],
  ['订单已发货', 'order', '您兑换的草药书签已经寄出，请留意查收。'],
  ['场景练习开放通知', 'plan', '《中医辨证》新增六个场景练习，先听课再练习，效果更好。'],
  ['您的动态未通过审核', 'news', '图片里有二维码，请删除后再发布。'],
  ['节气提醒', 'camp', '换季时早晚温差大，出门记得添一件外衣。'],
  ['学员互助组招募', 'invite', '如果您愿意帮助新同学，欢迎报名成为志愿者。'],
  ['早读计划完成', 'clock', '您已完成第一期《黄帝内经》早读，共十五天。'],
  ['账号在新设备登录', 'profile', '您的账号刚刚在一台新设备上登录。如果不是本人操作，请及时联系我们。'],
  ['新手任务已完成', 'gift', '您完成了全部新手任务，接下来按自己的节奏慢慢学。'],
  ['欢迎加入青禾岚舟', 'course', '从《岐黄入门》第一讲开始，我们陪您一起学。'],
];
const reminders: [title: string, picture: string, url: string][] = [
  ['春季研习营开始报名', 'camp', target('CList')],
  ['今晚八点：沈若兰教授直播答疑', 'video', 'web://article/live'],
  ['早起打卡，领取今日小禾穗', 'clock', target('Clock')],
  ['精修班第一周的考试已批改', 'exam', target('CampViewExam', { id: 10110 })],
  ['《岐黄入门》题库更新', 'exam', target('TestList', { typeId: 1, name: '岐黄入门' })],
  ['新学期课程目录', 'course', target('Courselist')],
  ['“我的中医故事”征文活动', 'news', ''],
  ['好友送您一张课程体验卡', 'gift', target('CardPack')],
  ['辨证训练营开放体验', 'plan', target('DiagnosisTrainingHome')],
  ['秦小川助教更新了医案', 'case', target('mytopiclist', { taid: 2007 })],
  ['留言板：把想说的话写给教授', 'ask', target('Leavemsg')],
  ['您关注的同学发布了舌诊笔记', 'profile', target('SocialDetail', { id: 5008 })],
  ['本周答疑：睡眠专题', 'news', target('SearchList', { content: '睡眠', type: 2 })],
];

const INVITATION = '把您与中医结缘的故事写下来，入选作品将刊登在青禾早报，并赠送精装药草笔记本一册。';

type Message = {
  id: number;
  notice_id: number;
  title: string;
  head_img: string;
  is_read: number;
  /** What a reminder opens. */
  url: string;
  time: string;
  text: string;
};

/** What the learner has been told, the latest first. */
export class Messages {
  private readonly write = (id: number, title: string, picture: string, text: string, url: string): Message => ({
    id,
    notice_id: id,
    title,
    head_img: `oss://Uploads/files/notice/${picture}.png`,
    is_read: 0,
    url,
    time: time(),
    text,
  });
  private readonly dated = (message: Message, index: number) =>
    Object.assign(message, { time: rowTime(index), is_read: Number(index > 3) });

  readonly notices = notices.map(([title, picture, text], index) =>
    this.dated(this.write(index + 1, title, picture, text, ''), index),
  );
  /** Reminders of activities. */
  readonly reminders = reminders.map(([title, picture, url], index) =>
    this.dated(this.write(1001 + index, title, picture, INVITATION, url), index),
  );
  private lastId = 2000;

  /** Sends a notice. `picture` is the name of an icon. */
  tell(title: string, picture: string, text: string) {
    this.notices.unshift(this.write(++this.lastId, title, picture, text, ''));
  }

  /** Sends a reminder that opens a `target`. */
  remind(title: string, picture: string, url: string) {
    this.reminders.unshift(this.write(++this.lastId, title, picture, '', url));
  }
}

/** Notices, and reminders of activities (`type` 1). */
export const messages: Area = academy => {
  const { notices: told, reminders: invited } = academy.record(Messages);
  const unread = (list: Message[]) => list.filter(message => !message.is_read).length;

  academy.get('api/Msg/notice', ({ page }) => ({ list: page(told) }));
  academy.get('api/Msg/msg', ({ page }) => ({ list: page(invited) }));
  academy.get('api/Msg/msg_num', ({ signedIn }) => ({
    notice_num: signedIn ? unread(told) : 0,
    msg_num: signedIn ? unread(invited) : 0,
  }));
  // One message, or all of its kind.
  academy.post('api/Msg/read', ({ number }) => {
    for (const message of number('type') ? invited : told) {
      if (!number('id') || message.id === number('id')) message.is_read = 1;
    }
    return null;
  });
  academy.get('api/Msg/notice_info', ({ number }) => {
    const message = [...told, ...invited].find(({ id }) => id === number('id')) ?? fail(404, '这条消息已被删除');
    return {
      info: {
        title: message.title,
        time: message.time,
        content:
          `<p>亲爱的同学：</p><p>${escapeText(message.text)}</p><p><img src="${art(`teapot-${message.id}`)}"></p>` +
          '<p>愿您在学习中找到从容与安心。</p><p>青禾岚舟学社</p>',
      },
    };
  });
};
