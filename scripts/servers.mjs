import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { stripVTControlCharacters as plain } from 'node:util';
import { root } from './install.mjs';

// The sample academy and the browser build, as `npm start` runs them. Node.js alone, like the install.

/** Where the app looks for an academy when nothing else is set. */
export const SAMPLE = 'http://localhost:4100/';

const APP_PORT = 8081;
const ACADEMY_PORT = Number(process.env.ACADEMY_PORT ?? 4100);

/** Keeps the Expo tools from asking anything outside. */
export const OFFLINE = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' };

// What the build tool says of itself. Errors, and what the app logs, stay.
const SILENT = new RegExp(
  [
    '^Starting project',
    '^Using src',
    '^React Compiler',
    '^Starting Metro',
    '^Waiting on',
    '^Logs for your',
    '^Web Bundled',
    '^Web .* Bundled',
    'React (Native )?DevTools',
    'Running application',
    '^ \\{"rootTag"',
    '^Development-level warnings',
    '^Performance optimizations',
    '^\\s+at .*node_modules',
  ].join('|'),
);

/** Resolves with the text at an address, or with nothing when nobody answers there. */
export const read = (url, limit = 2000) =>
  fetch(url, { signal: AbortSignal.timeout(limit) })
    .then(response => response.text())
    .catch(() => undefined);

/** The first free port from `port` on; 0 stands for any. */
const freePort = port =>
  new Promise((resolve, reject) => {
    const server = createServer();
    server.once('error', error => (error.code === 'EADDRINUSE' ? resolve(freePort(port + 1)) : reject(error)));
    server.listen(port, () => {
      const free = server.address().port;
      server.close(() => resolve(free));
    });
  });

/** Runs one of the installed programs and shows what it says, line by line, but for what `silent` matches. */
function run(args, env, silent) {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  for (const stream of [child.stdout, child.stderr]) {
    let rest = '';
    stream.setEncoding('utf8').on('data', text => {
      const lines = (rest + text).split('\n');
      rest = lines.pop();
      for (const line of lines) if (line.trim() && !silent.test(plain(line))) console.log(line);
    });
  }
  return child;
}

async function until(answers, child, name) {
  const end = Date.now() + 60_000;
  while (!(await answers())) {
    if (child.exitCode !== null || Date.now() > end) throw new Error(`${name} did not start.`);
    await pause(150);
  }
}

const isAcademy = async url => (await read(url))?.includes('示例学院');

/** Starts both, on the next free ports, and bundles the app once, so that the first visitor need not wait. */
export async function startServers({ appPort = APP_PORT, academyPort = ACADEMY_PORT } = {}) {
  const children = [];
  const stop = () => {
    for (const child of children) child.kill();
  };
  try {
    const ownPort = await freePort(academyPort);
    const academy = `http://localhost:${ownPort}/`;
    const watch = ['watch', '--clear-screen=false', 'academy/serve.ts'];
    const server = run(['node_modules/tsx/dist/cli.mjs', ...watch], { ACADEMY_PORT: ownPort }, /^示例学院|\[tsx\]/);
    children.push(server);
    await until(() => isAcademy(academy), server, 'The sample academy');
    const port = await freePort(appPort);
    const app = `http://localhost:${port}/`;
    const child = run(
      ['node_modules/expo/bin/cli', 'start', '--localhost', '--port', String(port)],
      { ...OFFLINE, ...(academy !== SAMPLE && { EXPO_PUBLIC_ACADEMY: process.env.EXPO_PUBLIC_ACADEMY ?? academy }) },
      SILENT,
    );
    children.push(child);
    await until(() => read(`${app}status`), child, 'The browser build');
    await bundle(app);
    return { app, academy, children, stop };
  } catch (error) {
    stop();
    throw error;
  }
}

/** Asks for the page and its script, like a browser. */
async function bundle(app) {
  const page = await read(app, 120_000);
  const script = /<script src="([^"]+)"/.exec(page ?? '')?.[1];
  if (script) await read(new URL(script.replaceAll('&amp;', '&'), app), 300_000);
}

/** The browser build of this very folder, where `npm start` runs. */
export async function runningApp() {
  const ports = Array.from({ length: 20 }, (_, i) => APP_PORT + i);
  const apps = await Promise.all(
    ports.map(async port => {
      const app = `http://localhost:${port}/`;
      const status = await fetch(`${app}status`, { signal: AbortSignal.timeout(10_000) }).catch(() => undefined);
      return status?.headers.get('X-React-Native-Project-Root') === encodeURI(root.slice(0, -1)) ? app : undefined;
    }),
  );
  return apps.find(Boolean);
}
