const PICTURE = /<img\s([^>]*)>/gi;
const QUOTED_SIZE = /\s+(?:width|height)\s*=\s*(?:"[^"']*"|'[^"']*')/gi;
const BARE_SIZE = /\s+(?:width|height)\s*=\s*[^\s"'>]+/gi;
const STYLE = /\sstyle\s*=\s*(?:"([^"']*)"|'([^"']*)')/gi;
const STYLED_SIZE = /(?:^|;)\s*(?:width|height)\s*:[^;]*/gi;

/** What is left of a style without its width and height. */
const tidyStyle = (style: string) =>
  style
    .replace(STYLED_SIZE, '')
    .replace(/(?:\s*;)+/g, ';')
    .replace(/^;|;\s*$/g, '')
    .trim();

/**
 * Takes the fixed sizes off the pictures of a text, as editors write them for wide screens; the page's own rule then
 * fits them to the phone. A greatest width or a line height stays.
 */
export function removeImageDimensions<Html>(html: Html): Html;
export function removeImageDimensions(html: unknown): unknown {
  if (typeof html !== 'string') return html;
  return html.replace(PICTURE, (_, attributes: string) => {
    const rest = ` ${attributes}`
      .replace(QUOTED_SIZE, '')
      .replace(BARE_SIZE, '')
      .replace(STYLE, (__, inDouble?: string, inSingle?: string) => {
        const style = tidyStyle(inDouble ?? inSingle ?? '');
        return style && ` style="${style}"`;
      });
    return `<img ${rest.trim()}>`;
  });
}
