/** Gives a document a script that runs as soon as all of it is read, and one for its very beginning. */
export function withScript(html: string, script = '', first = ''): string {
  if (!script && !first) return html;
  const element = `<script>${first}addEventListener('DOMContentLoaded', function () { ${script} });</script>`;
  // Before all content, where no unfinished tag or comment can swallow it.
  return /<head>/i.test(html) ? html.replace(/<head>/i, head => head + element) : element + html;
}
