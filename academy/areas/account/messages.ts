/*
 * Serves two lists of messages, system notices and reminders, with their unread counts and a
 * detail page. Both lists are built once for each academy by repeating short tables, and the
 * routes share the resulting objects. Marking a message as read changes the object itself, so the
 * lists and the counts follow without further bookkeeping.
 */
import { art } from '../../art';
import { rowTime } from '../../dates';
import { fail } from '../../router';
import { target } from '../../targets';
import type { Area } from '..';

const notices: [title: string, picture: string, text: string][] = [
  ['您的学习周报已生成', 'report', '这一周您学习了 4 天，完成 6 个章节。点开学习报告，看看自己的进步。'],
  ['《岐黄入门》更新了两节新课', 'course', '第二十三讲“防治原则”、第二十四讲“四时养生”已经上线，欢迎继续学习。'],
  ['您的提问已被教授回答', 'ask', '周明远教授回答了您的问题，记得及时查看并评价。'],
  ['小禾穗到账通知', 'wallet', '连续打卡七天奖励的 50 小禾穗已经到账，可在积分商城兑换好物。'],
  ['恭喜获得“持之以恒”勋章', 'gift', '您已累计学习三十天，新的勋章已经点亮，快去分享给同学吧。'],
  ['班级作业批改完成', 'exam', '秦小川助教已批改您的第三次作业，评语和得分可以在学习空间查看。'],
  ['您关注的桂花载酒发布了新动态', 'profile', '她分享了一道秋日药膳，去学友圈看看吧。'],
  ['代金券即将到期', 'shop', '您有一张 20 元代金券将在三天后到期，记得使用。'],
  ['证书已经颁发', 'certificate', '您完成了《四季药膳》的学习，荣誉证书已放入“我的证书”。'],
  ['学习计划提醒', 'plan', '今天的计划是《岐黄入门》第九讲，大约需要二十分钟。'],
  ['系统维护通知', 'clock', '本周日 2:00 - 4:00 进行系统维护，期间视频播放可能短暂中断，敬请谅解。'],
];
const reminders: [title: string, picture: string, url: string][] = [
  ['春季研习营开始报名', 'camp', target('CList')],
  ['今晚八点：沈若兰教授直播答疑', 'video', 'web://article/live'],
  ['早起打卡，领取今日小禾穗', 'clock', target('Clock')],
  ['《岐黄入门》题库更新', 'exam', target('TestList', { typeId: 1, name: '岐黄入门' })],
  ['新学期课程目录', 'course', target('Courselist')],
  ['“我的中医故事”征文活动', 'news', ''],
  ['好友送您一张课程体验卡', 'gift', target('CardPack')],
];

/** System notices (kind 0) and reminders of activities (kind 1). */
export const messages: Area = router => {
  // Rows repeat the table when `size` exceeds it: notice 12 has the title of notice 1 but its own
  // id. Ids start at 1 for notices and at 1001 for reminders, so they don't clash. The first four
  // of each list start unread. The third column, `last`, is the text of a notice but the link of a
  // reminder.
  const list = (kind: number, size: number) =>
    Array.from({ length: size }, (_, index) => {
      const [title, picture, last] = kind ? reminders[index % reminders.length] : notices[index % notices.length];
      const id = kind * 1000 + index + 1;
      return {
        id,
        title,
        head_img: `oss://Uploads/files/notice/${picture}.png`,
        is_read: index < 4 ? 0 : 1,
        url: kind ? last : '',
        notice_id: id,
        time: rowTime(index),
        text: kind ? '把您与中医结缘的故事写下来，入选作品将刊登在青禾早报，并赠送精装药草笔记本一册。' : last,
      };
    });
  const kinds = [list(0, 27), list(1, 11)];
  // Counted afresh on each call, since `api/Msg/read` changes `is_read` in place.
  const unread = (kind: number) => kinds[kind].filter(message => !message.is_read).length;

  router.get('api/Msg/notice', ({ page }) => ({ list: page(kinds[0]) }));
  router.get('api/Msg/msg', ({ page }) => ({ list: page(kinds[1]) }));
  router.get('api/Msg/msg_num', ({ signedIn }) => ({
    notice_num: signedIn ? unread(0) : 0,
    msg_num: signedIn ? unread(1) : 0,
  }));
  router.post('api/Msg/read', ({ fields, number }) => {
    // Without an `id` the whole list of that type is marked. With one, the type has to fit: id
    // 1003 sent with type 0 marks nothing.
    for (const message of kinds[number('type') ? 1 : 0]) {
      if (!fields.id || message.id === number('id')) message.is_read = 1;
    }
    return null;
  });
  router.get('api/Msg/notice_info', ({ number }) => {
    // No type is needed here, because ids are distinct across both lists. Opening the detail
    // leaves `is_read` as it is.
    const message = kinds.flat().find(({ id }) => id === number('id')) ?? fail(404, '这条消息已被删除');
    return {
      info: {
        title: message.title,
        time: message.time,
        content:
          `<p>亲爱的同学：</p><p>${message.text}</p><p><img src="${art(`teapot-${message.id}`)}"></p>` +
          '<p>愿您在学习中找到从容与安心。</p><p>青禾岚舟学社</p>',
      },
    };
  });
};
