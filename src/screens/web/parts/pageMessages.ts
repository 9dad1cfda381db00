import { isRecord, textOf } from '@/base/text';

export type Sharing = { shareTitle: string; shareDesc: string; sharePic: string; shareLink: string };

/** What an opened page can ask of the app. */
export type PageMessage =
  { type: 'share'; arg: Sharing } | { type: 'gohome' } | { type: 'callup'; phone: string } | { type: 'InvitePost' };

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Reads a page's message. Pages post all sorts of things; what is none of ours is nothing. */
export function readMessage(text: string): PageMessage | undefined {
  const message = parse(text);
  if (!isRecord(message)) return undefined;
  const { type, arg, phone } = message;
  if (type === 'gohome' || type === 'InvitePost') return { type };
  if (type === 'callup') return textOf(phone) ? { type, phone: textOf(phone) } : undefined;
  if (type !== 'share' || !isRecord(arg)) return undefined;
  const { shareTitle, shareDesc, sharePic, shareLink } = arg;
  return {
    type,
    arg: {
      shareTitle: textOf(shareTitle),
      shareDesc: textOf(shareDesc),
      sharePic: textOf(sharePic),
      shareLink: textOf(shareLink),
    },
  };
}
