/*
 * Builds complete HTML pages as strings, with styles and scripts inline. `article` turns sections
 * into markup and hands it to `html`, which escapes the title for the head and puts the body in as
 * finished markup. The bridge script runs in the head, so its `post` exists before the page's own
 * script, which comes after the content and can find the elements there. Both share one global
 * scope, so a page script must not declare `post` or `page` again at its top level. In a frame the
 * parent receives heights as strings and links as objects.
 */
import { escapeText } from './pictures/svg';

/**
 * Goes into every page that `html` builds, so a changed rule shows in all of them. The inputs
 * inside `.chips` are transparent rather than removed: a tap on the label still toggles them and
 * they can still take the focus, while `:has(:checked)` colours the label to show the choice.
 * `border-box` keeps fields of full width inside their parent despite padding and border.
 */
const style = `
  :root { color-scheme: light }
  * { box-sizing: border-box }
  body { margin: 0; background: #faf7f0; color: #333; font: 16px/1.8 "PingFang SC", "Noto Sans CJK SC", sans-serif }
  main { max-width: 640px; margin: 0 auto; padding: 20px 18px 48px }
  article, form, section { background: #fff; border-radius: 14px; padding: 20px 18px; margin-bottom: 14px }
  h1 { font-size: 22px; line-height: 1.4; margin: 0 0 6px; color: #171717 }
  h2 { font-size: 17px; margin: 22px 0 6px; color: #171717 }
  section > :first-child { margin-top: 0 }
  h2::before { content: ""; display: inline-block; width: 4px; height: 15px; margin-right: 8px; border-radius: 2px; background: #ffca2d; vertical-align: -2px }
  p { margin: 0 0 10px; overflow-wrap: anywhere }
  img { display: block; width: 100%; border-radius: 10px; margin: 14px 0 }
  small, .quiet { color: #868686; font-size: 13px }
  a { color: #8a5a00 }
  ul { margin: 0; padding-left: 20px }
  button { width: 100%; height: 48px; border: 0; border-radius: 24px; background: #ffca2d; color: #171717; font: inherit; font-size: 17px; font-weight: 600; line-height: 48px }
  button:disabled { background: #eee; color: #aaa }
  textarea, input[type=text] { width: 100%; border: 1px solid #eadfc6; border-radius: 10px; padding: 12px; font: inherit; background: #fffdf8; margin-bottom: 14px }
  label { display: block; margin-bottom: 14px }
  .chips { display: flex; flex-wrap: wrap; gap: 8px; margin-bottom: 14px }
  .chips label { margin: 0; padding: 4px 14px; border-radius: 16px; background: #faf3e0; font-size: 14px }
  .chips label:has(:checked) { background: #ffca2d }
  .chips input { position: absolute; opacity: 0 }`;

/** How a page talks to the app: on a phone through its web view, in a browser as a frame, which also tells its height. */
const bridge = `
  const post = text => window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
  const page = document.documentElement;
  if (parent !== window) new ResizeObserver(() => post(String(page.offsetHeight))).observe(page);
  // An article among the app's own text: a phone would open its links outside.
  if (window.name === 'links-outside') addEventListener('click', event => {
    const link = event.target.closest('a[href]');
    if (!link) return;
    event.preventDefault();
    parent.postMessage({ link: link.href }, '*');
  });`;

/** A whole page: its title, what it shows, and a script that finds `post` to speak to the app. */
export const html = (title: string, body: string, script = '') =>
  `<!doctype html><html lang="zh-CN"><head><meta charset="utf-8"><title>${escapeText(title)}</title>` +
  `<meta name="viewport" content="width=device-width,initial-scale=1"><style>${style}</style><script>${bridge}</script></head>` +
  `<body><main>${body}</main>${script && `<script>${script}</script>`}</body></html>`;

/** A page to read: headings, each with its paragraphs. */
export const article = (title: string, date: string, sections: [string, ...string[]][]) =>
  html(
    title,
    `<article><h1>${title}</h1><small>${date}</small>${sections
      .map(([heading, ...texts]) => `<h2>${heading}</h2>${texts.map(text => `<p>${text}</p>`).join('')}`)
      .join('')}</article>`,
  );
