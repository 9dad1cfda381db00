import { createContext, lazy, Suspense, use, useState, type ReactNode } from 'react';

import type { MixedStyleDeclaration } from '@native-html/render';

/** In points. */
export type HtmlLook = {
  /** Of all text. */
  base?: MixedStyleDeclaration;
  /** Of each tag, over what a browser would give it. */
  tags?: Record<string, MixedStyleDeclaration>;
  /** Points and numbers before the items of lists. */
  hasMarkers?: boolean;
  /** Colours, alignment and emphasis that stand in the text itself don't count. */
  isStrict?: boolean;
};

export type HtmlTextProps = {
  /** A fragment, or a whole page. */
  html: string;
  /** The room that it has, in points. */
  width: number;
};

/** Draws the texts; it is large, so its code comes with the first of them. */
export const Renderer = createContext<((text: HtmlTextProps) => ReactNode) | undefined>(undefined);

const load = () =>
  lazy(() =>
    import('./HtmlRenderer').catch(error => {
      // Whoever comes back to the screen tries again.
      Texts = load();
      throw error;
    }),
  );
let Texts = load();

type HtmlTextsProps = {
  look: HtmlLook;
  /** In their place until the code is there. */
  waiting?: ReactNode;
  children: ReactNode;
};

/** Around all texts of one look. Another look comes too late. */
export function HtmlTexts({ waiting, ...props }: HtmlTextsProps) {
  const [{ Shown }] = useState(() => ({ Shown: Texts }));
  return (
    <Suspense fallback={waiting}>
      <Shown {...props} />
    </Suspense>
  );
}

/**
 * HTML as native text and pictures, inside `HtmlTexts`. Nothing in it runs. For pages with a layout of
 * their own there is `HtmlContentView`.
 */
export const HtmlText = (props: HtmlTextProps) => use(Renderer)?.(props);
