/** The mark of the app's own scripts, which nobody else can know. */
const MARK = Math.random().toString(36).slice(2);

/** From here on no other script runs in a document, and no frame opens in it. */
const OWN_SCRIPTS_ONLY =
  '<meta http-equiv="Content-Security-Policy" ' +
  `content="script-src 'nonce-${MARK}'; frame-src 'none'; object-src 'none'">`;

/** Gives a document a script that runs as soon as all of it is read, and one for its very beginning. */
export function withScript(html: string, script = '', first = '', ownScriptsOnly = false): string {
  if (!script && !first && !ownScriptsOnly) return html;
  const code = `${first}addEventListener('DOMContentLoaded', function () { ${script} });`;
  const element = ownScriptsOnly
    ? `${OWN_SCRIPTS_ONLY}<script nonce="${MARK}">${code}</script>`
    : `<script>${code}</script>`;
  // Before all content, where no unfinished tag or comment can swallow it.
  return /<head>/i.test(html) ? html.replace(/<head>/i, head => head + element) : element + html;
}
