import type { Call } from './academy';
import { rowTime, time, timeSince } from './dates';
import { echoOf, type Marked } from './marks';
import { author, type Person, someone } from './people';

const texts = [
  '讲得太清楚了，以前总分不清，今天终于串起来了。',
  '这一点我也想了很久，谢谢提醒。',
  '做了三页笔记，回家路上又看了一遍。',
  '原来道理都在平常的日子里，只是没留心。',
  '这个比喻真好，讲给妈妈听她也懂了。',
  '写到心里去了，谢谢您。',
  '建议配着课堂笔记一起看，印象更深。',
  '又翻回来看了一遍，还是有收获。',
  '还想听您多说一点，下次写长一些吧。',
  '和同学们一起，慢慢往前走。',
  '这一段我抄下来，贴在书桌前了。',
  '收藏了，周末静下心来慢慢看。',
  '念给家里人听，他们都说有意思。',
  '正好最近也在琢磨这个，谢谢！',
  '以前总想当然，看完才知道要先分清楚。',
  '写得真朴实，读着心里安静。',
  '转给了我爸，他看完也说好。',
  '下班路上看到的，一天的累都轻了些。',
  '看到最后一句笑了，说的就是我。',
  '跟我们班昨天讨论的正好对上了。',
  '终于有人把这件事讲明白了。',
  '刚学到这一章，来这里对答案。',
  '关键还是平时，急不来。',
  '向您学习，我也要动起来。',
  '老老实实一步一步来，比什么都管用。',
  '同一句话，三年前看和现在看，完全不一样。',
  '记在本子上了，下次复习先看这一条。',
  '谢谢分享，少走了好多弯路。',
  '我的体会也是，循序渐进，别贪多。',
  '外婆以前也爱说这些，可惜那时候没细听。',
  '这里我有不同的想法，晚上整理好再来请教。',
  '期待下一篇，已经点了关注。',
  '看得出来是用心写的，点赞。',
  '明天我也试着写一篇，回来汇报。',
];
const answers = [
  '我也是这样想的，一起加油！',
  '谢谢分享，收藏了。',
  '前面有一讲专门说过，可以回去看看。',
  '同感，我也记下来了。',
  '说得真好。',
  '想了想，的确如此。',
  '不着急，慢慢来。',
  '哈哈，我也是。',
  '我们互相提醒，一起坚持。',
  '我记得老师也这么说过。',
  '加一，明天一起学。',
];

/** What somebody said under something. */
type Said = Marked & {
  id: number;
  writer: Person;
  content: string;
  add_time: string;
  is_top: number;
  likenums: number;
  /** 1 where everybody sees it. */
  ispublish: number;
  /** Until an auditor has judged it. */
  waits?: boolean;
  /** An auditor has refused it, and may have said why. */
  isRefused?: boolean;
  reason?: string;
  audit_time?: string;
};
type Reply = Said & { to: Person };
export type Comment = Said & { replies: Reply[] };

export const isShown = ({ ispublish, waits }: Pick<Said, 'ispublish' | 'waits'>) => ispublish === 1 && !waits;

/** What is hidden is still there for its writer, and for staff, who may show it again. */
const isOpenTo =
  ({ role, signedIn, viewer }: Call) =>
  (said: Said) =>
    isShown(said) || role > 0 || (signedIn && said.writer.id === viewer.id);

export const showReply = ({ writer, to, ...reply }: Reply) => ({
  ...author(writer),
  ...reply,
  replied_cid: to.id,
  replied_name: to.nickname,
  replied_head: to.head,
  replied_level_img: author(to).level_img,
});

/** The replies to a comment that somebody may read. */
export const repliesFor = (call: Call, replies: Reply[] = []) => replies.filter(isOpenTo(call));

/** A comment as the app gets it, with its first replies. */
export function showComment(call: Call, { writer, replies, ...comment }: Comment) {
  const open = repliesFor(call, replies);
  return { ...author(writer), ...comment, reply_num: open.length, replies: open.slice(0, 2).map(showReply) };
}

type Options = {
  /** When a thing was written; without a time it has no comments. */
  begun?: (thing: number) => string | undefined;
  /** Who wrote a thing, and so has no part in what the others first say about it. */
  by?: (thing: number) => Person | undefined;
  /** How many comments on a thing wait for an auditor. */
  unjudged?: (thing: number) => number;
};

/** Comments with replies under anything that people talk about; each thing gets its first ones when it is read. */
export class Discussion {
  private readonly threads = new Map<number, Comment[]>();
  private readonly begun: (thing: number) => string | undefined;
  private readonly by: (thing: number) => Person | undefined;
  private readonly unjudged: (thing: number) => number;

  /** Ids begin behind `lastId`, which keeps those of two discussions apart. */
  constructor(
    private lastId: number,
    { begun = () => rowTime(30), by = () => undefined, unjudged = () => 0 }: Options = {},
  ) {
    this.begun = begun;
    this.by = by;
    this.unjudged = unjudged;
  }

  known = (thing: number) => this.threads.has(thing) || this.begun(thing) !== undefined;

  private say(writer: Person, content: string, add_time = time(), likenums = 0): Said {
    return { id: ++this.lastId, writer, content, add_time, is_top: 0, is_like: 0, likenums, ispublish: 1 };
  }

  /** What was said before anybody looked, newest first. The oldest comment is pinned, and has most of the replies. */
  private invent(thing: number, begun: string): Comment[] {
    const waiting = this.unjudged(thing);
    const owner = this.by(thing);
    const all = echoOf(thing, begun).comments + waiting;
    return Array.from({ length: all }, (_, index) => {
      const added = timeSince(begun, (all - index) / (all + 1));
      const text = texts[(index + thing * 5) % texts.length];
      const writer = someone(index + thing, owner);
      const comment = { ...this.say(writer, text, added, (index * 13) % all), replies: [] as Reply[] };
      if (index < waiting) return { ...comment, likenums: 0, waits: true };
      const isFirst = index === all - 1;
      const replies = isFirst ? all - waiting - 1 : index % 4;
      for (let reply = 0; reply < replies; reply++) {
        const person = someone(index + thing + reply + 1, owner, writer);
        const answer = answers[(index * 3 + reply + thing) % answers.length];
        const answered = timeSince(added, (replies - reply) / (replies + 1));
        comment.replies.push({ ...this.say(person, answer, answered, reply % 5), to: writer });
      }
      return { ...comment, is_top: Number(isFirst) };
    });
  }

  /** All comments on something, pinned ones first, each with all its replies. */
  of(thing: number): Comment[] {
    const begun = this.begun(thing);
    if (!this.threads.has(thing) && begun !== undefined) this.threads.set(thing, this.invent(thing, begun));
    return (this.threads.get(thing) ?? []).toSorted((a, b) => b.is_top - a.is_top);
  }

  /** Nothing has been said about this yet. */
  open(thing: number) {
    this.threads.set(thing, []);
  }

  /** Those that everybody sees. */
  shown = (thing: number) => this.of(thing).filter(isShown);

  waiting = (thing: number) => this.of(thing).filter(({ waits }) => waits);

  private all = () => [...this.threads.values()].flat();

  comment = (id: number) => this.all().find(comment => comment.id === id);

  /** A comment or a reply. */
  find = (id: number): Comment | Reply | undefined =>
    this.comment(id) ??
    this.all()
      .flatMap(comment => comment.replies)
      .find(reply => reply.id === id);

  /** What a comment or a reply is about. */
  about = (id: number): number | undefined =>
    [...this.threads].find(([, comments]) =>
      comments.some(comment => comment.id === id || comment.replies.some(reply => reply.id === id)),
    )?.[0];

  add(thing: number, person: Person, content: string): Comment {
    this.of(thing);
    const comment = { ...this.say(person, content), replies: [] };
    this.threads.get(thing)?.unshift(comment);
    return comment;
  }

  /** Answers a comment, or a reply below it. */
  reply(id: number, person: Person, content: string): Reply | undefined {
    const target = this.find(id);
    const comment = this.all().find(entry => entry === target || entry.replies.some(reply => reply === target));
    if (!target || !comment) return undefined;
    const reply = { ...this.say(person, content), to: target.writer };
    // Directly after the reply that it answers, else before all replies.
    comment.replies.splice(comment.replies.findIndex(entry => entry === target) + 1, 0, reply);
    return reply;
  }

  /** Takes a comment or reply away for good. */
  remove(id: number) {
    for (const [thing, comments] of this.threads) {
      const left = comments.filter(comment => comment.id !== id);
      for (const comment of left) comment.replies = comment.replies.filter(reply => reply.id !== id);
      this.threads.set(thing, left);
    }
  }

  /** An auditor lets it pass, or refuses it. */
  judge(said: Said, passes: boolean, reason = '') {
    Object.assign(said, {
      waits: false,
      ispublish: Number(passes),
      isRefused: !passes,
      reason: passes ? '' : reason,
      audit_time: time(),
    });
  }
}
