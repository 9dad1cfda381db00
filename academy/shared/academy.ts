import type { Context } from 'hono';
import { settings } from '../../src/base/settings';
import { Contacts, Learner } from './learner';
import { hasMarked } from './marks';
import { GUEST, LEARNER, type Person, staffOf } from './people';
import { type Drawing, icons } from './pictures/icons';
import { posters } from './pictures/posters';

type Values = Record<string, any>;

/** What a handler learns about one call. It reads each field by its kind, so its first line shows what it takes. */
export type Call = {
  /** A field as a number, 0 when it is missing or none. */
  number: (field: string) => number;
  /** A field as a text. A `complaint` ends the call when nothing stands there. */
  text: (field: string, complaint?: string) => string;
  /** A list that is sent as JSON, empty when it is missing. */
  list: <Row = string>(field: string) => Row[];
  /** All fields, of query and form. Lists and records (`field[0]`, `field[name]`) are put together again. */
  fields: Values;
  /** Whether somebody is signed in: the guest token, and no token at all, are nobody. */
  signedIn: boolean;
  /** Who is: staff, the academy's one learner, or `GUEST`. */
  viewer: Person;
  /** Whether the learner is signed in, who alone studies, buys and is told things here. */
  isLearner: boolean;
  contacts: Contacts;
  /**
   * What they may do: `ASSISTANT`, `AUDITOR`, `PROFESSOR` or `LEARNER`. Staff sign in with the numbers
   * 13800000001, …02 and …04.
   */
  role: number;
  /** Where the academy was reached, with a closing slash. */
  origin: string;
  /** The rows of the page that was asked for: `pageNo` from 1 and `pageSize`, or `page` and `page_size`. */
  page: <T>(rows: T[]) => T[];
};

/** Returns the answer's `data`; `beside` for fields next to it, a `Response` for anything but JSON. */
type Handler = (call: Call) => unknown;

/** A page of HTML, or what makes it when it is opened. */
type Page = string | ((call: Call) => string | Response);

/** An area registers its calls and pages, and keeps what only it needs in variables beside them. */
export type Area = (academy: Academy) => void;

class Failure extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Ends a call with an answer that says what is wrong. */
export const fail = (code: number, message: string): never => {
  throw new Failure(code, message);
};

class Envelope {
  constructor(readonly fields: Values) {}
}

/** For the few calls whose payload lies beside `data`: `beside({ banner: [...] })`. */
export const beside = (fields: Values) => new Envelope(fields);

/** What only members write, and what is theirs alone: an answer of this code brings others to the login. */
const WRITTEN =
  /^POST api\/(Topic|Askbaike|Askequity|Ask|User|blocked|Comment|Coursecomment|News|Punch|Training(mall|news)|Video1?(?!\/addViewed))\//;
const THEIRS =
  /^api\/((Order|Ordermanage|Withdraw|Address(?!\/getAreaList)|Msg(?!\/msg_num)|blocked)\/|Integral\/(order|profit|integral)List$|(Topic|News)\/collectList$)/;
const SIGN_IN = 4000;

export class Academy {
  private readonly handlers = new Map<string, Handler>();
  private readonly pages = new Map<string, Page>();
  readonly drawings = new Map(Object.entries({ ...icons, ...posters }));
  private readonly records = new Map<unknown, unknown>();
  private readonly staffContacts = new Map<number, Contacts>();

  /** Answers `GET /app/<path>`. */
  get(path: string, handler: Handler) {
    this.handlers.set(`GET ${path}`, handler);
  }

  /** Answers `POST /app/<path>`. */
  post(path: string, handler: Handler) {
    this.handlers.set(`POST ${path}`, handler);
  }

  /** Registers calls that only people of these roles may make: `academy.only(AUDITOR).post(…)`. */
  only(...roles: number[]): Pick<Academy, 'get' | 'post'> {
    const guarded =
      (handler: Handler): Handler =>
      call =>
        handler(roles.includes(call.role) ? call : fail(403, '您没有权限进行此操作'));
    return {
      get: (path, handler) => this.get(path, guarded(handler)),
      post: (path, handler) => this.post(path, guarded(handler)),
    };
  }

  /** Shows a page of the web host, which sample data names by `web://<name>`. `html` and `article` make one. */
  page(name: string, page: Page) {
    this.pages.set(name, page);
  }

  /** Shows a drawing at an address below `oss://` or `web://`. Most pictures need none: see `art` and `icon`. */
  picture(address: string, drawing: Drawing) {
    this.drawings.set(address, drawing);
  }

  /** What several areas know and change: each academy has one `Learner`, one `Posts` … */
  record<T>(Kind: new (academy: Academy) => T): T {
    if (!this.records.has(Kind)) this.records.set(Kind, new Kind(this));
    return this.records.get(Kind) as T;
  }

  async answer(path: string, context: Context): Promise<Response> {
    const handler = this.handlers.get(`${context.req.method} ${path}`);
    if (!handler) return context.json({ code: 404, message: `没有找到接口 ${path}`, data: null });
    try {
      const call = await this.read(context);
      if (!call.signedIn && (WRITTEN.test(`${context.req.method} ${path}`) || THEIRS.test(path)))
        fail(SIGN_IN, '请先登录');
      const result = await handler(call);
      if (result instanceof Response) return result;
      const fields = result instanceof Envelope ? result.fields : { data: result ?? null };
      return json({ code: 200, message: '操作成功', ...fields }, call);
    } catch (error) {
      if (error instanceof Failure) return context.json({ code: error.code, message: error.message, data: null });
      console.error(error);
      return context.json({ code: 500, message: '服务器开小差了，请稍后再试', data: null });
    }
  }

  private async read(context: Context): Promise<Call> {
    const form = context.req.method === 'POST' ? await context.req.parseBody({ all: true }) : {};
    const fields = unflatten({ ...context.req.query(), ...form });
    const role = Number(/-staff-(\d)$/.exec(String(fields.token))?.[1] ?? 0);
    const signedIn = Boolean(fields.token) && fields.token !== settings.guestToken;
    const number = (field: string) => Number(fields[field]) || 0;
    const text = (field: string, complaint?: string) => {
      const value = fields[field];
      const written = typeof value === 'string' ? value : '';
      return complaint && !written.trim() ? fail(400, complaint) : written;
    };
    return {
      fields,
      number,
      text,
      list: field => {
        try {
          const value = JSON.parse(text(field) || '[]');
          if (Array.isArray(value)) return value;
        } catch {}
        return fail(400, `${field} 应为列表`);
      },
      signedIn,
      viewer: role ? staffOf(role) : signedIn ? this.record(Learner) : GUEST,
      isLearner: signedIn && role === LEARNER,
      contacts: this.contactsOf(signedIn, role),
      role,
      origin: `${new URL(context.req.url).origin}/`,
      page: rows => {
        const size = number('pageSize') || number('page_size') || 10;
        const from = ((number('pageNo') || number('page') || 1) - 1) * size;
        return rows.slice(from, from + size);
      },
    };
  }

  /** A guest knows nobody, and staff begin so. */
  private contactsOf(signedIn: boolean, role: number): Contacts {
    if (!signedIn) return new Contacts();
    if (role === LEARNER) return this.record(Learner);
    if (!this.staffContacts.has(role)) this.staffContacts.set(role, new Contacts());
    return this.staffContacts.get(role)!;
  }

  /** The page of that name; any other address shows the page without a name. */
  async show(name: string, context: Context): Promise<Response> {
    const page = this.pages.get(name) ?? this.pages.get('') ?? '';
    const shown = typeof page === 'function' ? page(await this.read(context)) : page;
    return typeof shown === 'string' ? context.html(shown) : shown;
  }
}

/**
 * Sample data names its own files and pages by `oss://Uploads/…` and `web://feedback`, wherever a full address is
 * needed; which one that is depends on how the academy was reached.
 */
function json(answer: Values, call: Call): Response {
  const { origin, signedIn, viewer } = call;
  // Whether something is one's own, or liked, depends on who reads it.
  const text = JSON.stringify(answer, function (this: Values, name, value) {
    if (name === 'is_self') return Number(signedIn && this.customerid === viewer.id);
    if (name === 'is_like' || name === 'is_collect') return Number(hasMarked(this, name, call));
    return name === 'by_staff' ? undefined : value;
  });
  return new Response(text.replace(/(oss|web):\/\//g, `${origin}$1/`), {
    headers: { 'Content-Type': 'application/json' },
  });
}

/**
 * `photos[0]`, `photos[1]` become the list `photos`; `user[name]` the record `user`. Names come from outside, so
 * records have no prototype that one of them could reach, and no number makes a list longer than what was sent.
 */
function unflatten(flat: Values): Values {
  const fields: Values = Object.create(null);
  for (const [name, value] of Object.entries(flat)) {
    const [, field, key] = /^(.+)\[([^\]]+)\]$/.exec(name) ?? [];
    const whole = field ? (fields[field] ??= /^\d+$/.test(key) ? [] : Object.create(null)) : undefined;
    if (!field) fields[name] = value;
    else if (Array.isArray(whole)) whole.push(value);
    else if (typeof whole === 'object') whole[key] = value;
  }
  return fields;
}
