import { Marked, type Tokens, type TokenizerAndRendererExtension } from 'marked';

const STRONG = /^\*\*(?=[^\s*])((?:[^*]|\*(?!\*))*?[^\s*])\*\*(?!\*)/;

/** Markdown sees no emphasis where Chinese text follows a closing mark or quotation mark: **“气虚”**是 */
const strong: TokenizerAndRendererExtension = {
  name: 'strong',
  level: 'inline',
  start: text => text.indexOf('**'),
  tokenizer(text) {
    const [raw, inner] = STRONG.exec(text) ?? [];
    return raw && inner ? { type: 'strong', raw, text: inner, tokens: this.lexer.inlineTokens(inner) } : undefined;
  },
};

const converter = new Marked({
  extensions: [strong],
  tokenizer: {
    // Blocks are converted one by one, so an item of an inner list may come without the list around it.
    code: () => undefined,
    // One "~" stands between figures: 每次3~5克，每日2~3次
    del: text => (text.startsWith('~~') ? false : (undefined as unknown as Tokens.Del)),
  },
});

/** Markdown as HTML. Tags that the text itself holds stay in it. */
export const toHtml = (markdown: string): string => converter.parse(markdown, { async: false });

/** The same for a line that is no block of its own, so that a finding like "+", "3." or ">5" is no list and no quotation. */
export const lineToHtml = (markdown: string): string => converter.parseInline(markdown, { async: false });
