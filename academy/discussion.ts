import { rowTime, time } from './dates';
import { author, type Person, someone } from './people';

const texts = [
  '讲得太清楚了，以前总分不清，今天终于串起来了。',
  '请问老师，体质偏寒的人也适合这样调理吗？',
  '做了三页笔记，回家路上又听了一遍。',
  '原来“未病先防”不是一句口号，是每天的作息和饮食。',
  '这个比喻真好，讲给妈妈听她也懂了。',
  '跟着练习了一周，睡眠确实踏实多了。',
  '建议搭配《药性赋》一起背，效果更好。',
  '第二遍看，又有新的收获。',
  '舌苔的照片能不能再多给几张？想多对比一下。',
  '打卡第三十天，和同学们一起慢慢走。',
  '四气五味这张表我打印出来贴在厨房了。',
  '老师的声音很安静，晚上听特别好。',
  '把今天学的用在了煮粥上，家里人都说香。',
];
const answers = [
  '我也是这样想的，一起加油！',
  '谢谢分享，收藏了。',
  '可以先看第二讲，里面有解释。',
  '同问，等老师解答。',
  '说得真好。',
  '试过了，的确如此。',
];

type Reply = ReturnType<typeof author> & {
  id: number;
  replied_cid: number;
  replied_name: string;
  replied_level_img: string;
  content: string;
  add_time: string;
  is_top: number;
  is_like: number;
  likenums: number;
  ispublish: number;
  /** Until an auditor has judged it. */
  waits?: boolean;
};
type Comment = Omit<Reply, 'replied_cid' | 'replied_name' | 'replied_level_img'> & {
  reply_num: number;
  replies: Reply[];
};

/** Comments under each thing. */
const SIZE = 26;

/** Likes a comment, a reply or a post, or takes that back. */
export function like(entry: { is_like: number; likenums: number } | undefined, on: boolean) {
  if (!entry || entry.is_like === Number(on)) return;
  entry.is_like = Number(on);
  entry.likenums += on ? 1 : -1;
}

/** Comments with replies under anything that people talk about; each thing gets its first ones when it is read. */
export class Discussion {
  private readonly threads = new Map<string, Comment[]>();
  private lastId: number;

  /** `firstId` keeps the ids of two discussions apart. Under each thing some more comments wait for an auditor. */
  constructor(
    firstId: number,
    private readonly unjudged = 0,
  ) {
    this.lastId = firstId;
  }

  private entry(person: Person, content: string, added: string, likenums: number) {
    return {
      ...author(person),
      id: ++this.lastId,
      content,
      add_time: added,
      is_top: 0,
      is_like: 0,
      likenums,
      ispublish: 1,
    };
  }

  private replyTo(comment: Reply | Comment, entry: ReturnType<Discussion['entry']>): Reply {
    return {
      ...entry,
      replied_cid: comment.customerid,
      replied_name: comment.nickname,
      replied_level_img: comment.level_img,
    };
  }

  /** All comments on something, pinned ones first, each with all its replies. */
  of(thing: unknown): Comment[] {
    const key = String(thing);
    let comments = this.threads.get(key);
    if (!comments) {
      comments = Array.from({ length: SIZE + this.unjudged }, (_, index) => {
        const entry = this.entry(someone(index), texts[index % texts.length], rowTime(index), (index * 13) % 29);
        const comment: Comment = { ...entry, is_top: index ? 0 : 1, reply_num: 0, replies: [] };
        if (index >= SIZE) return { ...comment, waits: true };
        // The first one has pages of replies, the others a few.
        for (let reply = 0; reply < (index ? index % 4 : 25); reply++) {
          comment.replies.push(
            this.replyTo(
              comment,
              this.entry(someone(index + reply + 1), answers[reply % answers.length], rowTime(reply), reply % 5),
            ),
          );
        }
        comment.reply_num = comment.replies.length;
        return comment;
      });
      this.threads.set(key, comments);
    }
    return [...comments].sort((a, b) => b.is_top - a.is_top);
  }

  /** Nothing has been said about this yet. */
  open(thing: unknown) {
    this.threads.set(String(thing), []);
  }

  waiting = (thing: unknown) => (this.threads.get(String(thing)) ?? []).filter(({ waits }) => waits);

  private all = () => [...this.threads.values()].flat();

  comment = (id: unknown) => this.all().find(comment => comment.id === Number(id));

  /** A comment or a reply. */
  find = (id: unknown): Comment | Reply | undefined =>
    this.comment(id) ??
    this.all()
      .flatMap(comment => comment.replies)
      .find(reply => reply.id === Number(id));

  add(thing: unknown, person: Person, content: string): Comment {
    this.of(thing);
    const comment: Comment = { ...this.entry(person, content, time(), 0), reply_num: 0, replies: [] };
    this.threads.get(String(thing))?.unshift(comment);
    return comment;
  }

  /** Answers a comment, or a reply below it. */
  reply(id: unknown, person: Person, content: string): Reply | undefined {
    const target = this.find(id);
    const comment = this.all().find(entry => entry === target || entry.replies.some(reply => reply === target));
    if (!target || !comment) return undefined;
    const reply = this.replyTo(target, this.entry(person, content, time(), 0));
    // Behind what it answers, where that is a reply.
    comment.replies.splice(comment.replies.findIndex(entry => entry === target) + 1, 0, reply);
    comment.reply_num++;
    return reply;
  }
}
