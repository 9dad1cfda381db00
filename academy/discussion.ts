import { rowTime, time, timeSince } from './dates';
import { author, type Person, someone } from './people';

const texts = [
  '讲得太清楚了，以前总分不清，今天终于串起来了。',
  '请问体质偏寒的人也适合这样做吗？',
  '做了三页笔记，回家路上又看了一遍。',
  '原来“未病先防”不是一句口号，是每天的作息和饮食。',
  '这个比喻真好，讲给妈妈听她也懂了。',
  '照着做了一周，睡眠确实踏实多了。',
  '建议搭配《药性赋》一起看，印象更深。',
  '第二遍看，又有新的收获。',
  '能不能再多举一个例子？想多对比一下。',
  '打卡第三十天，和同学们一起慢慢走。',
  '这一段我打印出来贴在厨房了。',
  '收藏了，周末静下心来慢慢看。',
  '用在了煮粥上，家里人都说香。',
  '我正好也遇到这个问题，谢谢！',
  '一直以为是上火，看完才知道要先分虚实。',
  '写得真朴实，读着心里安静。',
  '转给了我爸，他说早该听老师的。',
  '有没有适合上班族的简单版本？',
  '看到最后一句笑了，说的就是我。',
  '跟我们班昨天讨论的正好对上了。',
  '终于有人把这件事讲明白了。',
  '刚学到这一章，来这里对答案。',
  '原来关键在晚饭，我一直只盯着早饭。',
  '请问多久能看出变化？我有点心急。',
  '老老实实从作息改起，比什么都管用。',
  '同一句话，三年前看和现在看，完全不一样。',
  '记在本子上了，下次复习先看这一条。',
  '谢谢分享，少走了好多弯路。',
  '我试过，记得循序渐进，别一下子太多。',
  '外婆以前也这么说，可惜那时候没听。',
  '这里我有不同的想法，晚上整理好再来请教。',
  '想问一下，夏天也可以这样吗？',
  '看得出来是用心写的，点赞。',
  '明天开始试试，回来汇报。',
];
const answers = [
  '我也是这样想的，一起加油！',
  '谢谢分享，收藏了。',
  '前面有一讲专门说过，可以回去看看。',
  '同问，等老师解答。',
  '说得真好。',
  '试过了，的确如此。',
  '因人而异，先从少的开始。',
  '哈哈，我家也是。',
  '坚持住，第二周会轻松很多。',
  '我记得老师说要先看舌头。',
  '加一，明天一起打卡。',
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

/** How many comments there are under a thing: more under one than under another. */
const SIZES = [7, 12, 26, 19, 31];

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

  /**
   * `firstId` keeps the ids of two discussions apart. Under each thing some more comments wait for an auditor.
   * `begun` tells when a thing was written; nobody talks about what was not.
   */
  constructor(
    firstId: number,
    private readonly unjudged = 0,
    private readonly begun: (thing: unknown) => string | undefined = () => rowTime(30),
  ) {
    this.lastId = firstId;
  }

  known = (thing: unknown) => this.threads.has(String(thing)) || this.begun(thing) !== undefined;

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
    const begun = this.begun(thing);
    if (!comments && begun === undefined) return [];
    if (!comments) {
      const place = Number(thing) || 0;
      const size = SIZES[place % SIZES.length];
      const all = size + this.unjudged;
      comments = Array.from({ length: all }, (_, index) => {
        const added = timeSince(begun!, (all - index) / (all + 1));
        const text = texts[(index + place * 5) % texts.length];
        const entry = this.entry(someone(index + place), text, added, (index * 13) % 29);
        const comment: Comment = { ...entry, is_top: index ? 0 : 1, reply_num: 0, replies: [] };
        if (index >= size) return { ...comment, waits: true };
        // The first one has pages of replies, the others a few.
        const replies = index ? index % 4 : size - 1;
        for (let reply = 0; reply < replies; reply++) {
          const person = someone(index + place + reply + 1);
          const answer = answers[(index * 3 + reply + place) % answers.length];
          const answered = timeSince(added, (replies - reply) / (replies + 1));
          comment.replies.push(this.replyTo(comment, this.entry(person, answer, answered, reply % 5)));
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

  /** Those that everybody sees. */
  shown = (thing: unknown) => this.of(thing).filter(({ ispublish, waits }) => ispublish && !waits);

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
