import type { Context } from 'hono';
import { settings } from '../src/base/settings';

type Values = Record<string, any>;

/** The `role` of who judges what learners write. */
export const AUDITOR = 2;
/** The `role` of who teaches. */
export const PROFESSOR = 4;

/** What a handler learns about one call. */
export type Call = {
  /** Query and form fields together. Lists and records (`field[0]`, `field[name]`) are put together again. */
  fields: Values;
  /** A field as a number, 0 when it is missing or none. */
  number: (field: string) => number;
  /** Whether somebody is signed in: the guest token, and no token at all, are nobody. */
  signedIn: boolean;
  /**
   * What the viewer may do. Learners have 0; staff sign in with the numbers 13800000001 (assistant),
   * …02 (auditor) and …04 (professor).
   */
  role: number;
  /** Where the academy was reached, with a closing slash. */
  origin: string;
  /** The rows of the page that was asked for: `pageNo` from 1 and `pageSize`, or `page` and `page_size`. */
  page: <T>(rows: T[]) => T[];
};

/** Returns the answer's `data`; `beside` for fields next to it, a `Response` for anything but JSON. */
type Handler = (call: Call) => unknown;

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

/** What only members write: an answer of this code brings others to the login. */
const MEMBERS = /^POST api\/(Topic|Askbaike|Ask|User|blocked)\//;
const SIGN_IN = 4000;

export class Router {
  private readonly handlers = new Map<string, Handler>();

  get(path: string, handler: Handler) {
    this.handlers.set(`GET ${path}`, handler);
  }

  post(path: string, handler: Handler) {
    this.handlers.set(`POST ${path}`, handler);
  }

  async answer(path: string, context: Context): Promise<Response> {
    const handler = this.handlers.get(`${context.req.method} ${path}`);
    if (!handler) return context.json({ code: 404, message: `没有找到接口 ${path}`, data: null });
    const call = await readCall(context);
    try {
      if (!call.signedIn && MEMBERS.test(`${context.req.method} ${path}`)) fail(SIGN_IN, '请先登录');
      const result = await handler(call);
      if (result instanceof Response) return result;
      const fields = result instanceof Envelope ? result.fields : { data: result ?? null };
      return json({ code: 200, message: '操作成功', ...fields }, call.origin);
    } catch (error) {
      if (error instanceof Failure) return context.json({ code: error.code, message: error.message, data: null });
      console.error(error);
      return context.json({ code: 500, message: '服务器开小差了，请稍后再试', data: null });
    }
  }
}

/**
 * Sample data names its own files and pages by `oss://Uploads/…` and `web://feedback`, wherever a full address is
 * needed; which one that is depends on how the academy was reached.
 */
const json = (answer: Values, origin: string) =>
  new Response(JSON.stringify(answer).replace(/(oss|web):\/\//g, `${origin}$1/`), {
    headers: { 'Content-Type': 'application/json' },
  });

async function readCall(context: Context): Promise<Call> {
  const form = context.req.method === 'POST' ? await context.req.parseBody({ all: true }) : {};
  const fields = unflatten({ ...context.req.query(), ...form });
  const number = (field: string) => Number(fields[field]) || 0;
  return {
    fields,
    number,
    signedIn: Boolean(fields.token) && fields.token !== settings.guestToken,
    role: Number(/-staff-(\d)$/.exec(String(fields.token))?.[1] ?? 0),
    origin: `${new URL(context.req.url).origin}/`,
    page: rows => {
      const size = number('pageSize') || number('page_size') || 10;
      const from = ((number('pageNo') || number('page') || 1) - 1) * size;
      return rows.slice(from, from + size);
    },
  };
}

/** `photos[0]`, `photos[1]` become the list `photos`; `user[name]` the record `user`. */
function unflatten(flat: Values): Values {
  const fields: Values = {};
  for (const [name, value] of Object.entries(flat)) {
    const [, field, key] = /^(.+)\[([^\]]+)\]$/.exec(name) ?? [];
    if (!field) fields[name] = value;
    else (fields[field] ??= /^\d+$/.test(key) ? [] : {})[key] = value;
  }
  return fields;
}
