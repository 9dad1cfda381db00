import { spawn } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { installMissing, root } from './install.mjs';
import { OFFLINE } from './servers.mjs';

/** Leaves out of the scripts what nothing uses, and the detour that every use of an import would take. */
const LEAN = {
  EXPO_UNSTABLE_TREE_SHAKING: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_LIVE_BINDINGS: '0',
};
/** A build as Expo makes it by itself. */
export const PLAIN = {
  EXPO_UNSTABLE_TREE_SHAKING: '0',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '0',
  EXPO_UNSTABLE_LIVE_BINDINGS: '1',
};

/** Makes the browser build that people get, in `folder`. */
export async function buildWeb(folder, { project = root, env = process.env } = {}) {
  const target = resolve(root, folder);
  await exportWeb(target, project, env);
  const page = join(target, 'index.html');
  writeFileSync(page, putOffShared(readFileSync(page, 'utf8')));
}

/** The script with the code that screens share is only fetched by the page; `src/platform/asyncRequire.js` runs it. */
const putOffShared = page =>
  page.replace(
    /<script src="([^"]*__common[^"]*)" defer><\/script>/,
    '<link rel="preload" as="script" fetchpriority="low" href="$1">',
  );

/** What the export says is shown if it fails. */
function exportWeb(target, project, env) {
  const args = ['export', '--platform', 'web', '--output-dir', target];
  const child = spawn(process.execPath, [`${root}node_modules/expo/bin/cli`, ...args], {
    cwd: project,
    env: { ...LEAN, ...env, ...OFFLINE, CI: '1' },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let said = '';
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', text => (said += text));
  return new Promise((done, failed) => {
    child.on('close', code => (code === 0 ? done() : failed(new Error(`The browser build failed.\n${said}`))));
  });
}

/** The build that reaches the sample academy, whatever else this machine is set to. */
export function buildSample(folder) {
  const env = Object.fromEntries(Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_')));
  return buildWeb(folder, { env: { ...env, EXPO_NO_DOTENV: '1' } });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  installMissing();
  const folder = process.argv[2] ?? 'dist';
  await buildWeb(folder).then(
    () => console.log(`Built in ${folder}`),
    error => {
      console.error(error.message);
      process.exitCode = 1;
    },
  );
}
