/*
 * Runs each check as a child process, all at once, and prints a line for each as it ends. The two
 * test runs also leave their counts as JSON in a temporary folder, which is read when a run closes
 * and removed after the last one. One failed step makes the exit code 1.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installMissing, root } from './install.mjs';

// `npm test`: everything that can be checked, side by side. What a step says is shown when it fails.

installMissing();

const notes = mkdtempSync(join(tmpdir(), 'results-'));
const unitResults = join(notes, 'unit.json');
const browserResults = join(notes, 'browser.json');

const read = file => {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // A run that broke off before writing its file counts as 0 passed and 0 failed; its exit code
    // still fails the step.
    return {};
  }
};

const steps = [
  { name: 'Types', args: ['node_modules/typescript/bin/tsc', '--noEmit'] },
  { name: 'Lint', args: ['node_modules/eslint/bin/eslint.js', '.', '--max-warnings', '0'] },
  { name: 'Format', args: ['node_modules/prettier/bin/prettier.cjs', '--check', '--log-level', 'warn', '.'] },
  {
    name: 'Unit and screen tests',
    args: ['node_modules/jest/bin/jest.js', '--silent', '--json', `--outputFile=${unitResults}`],
    results() {
      const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = read(unitResults);
      // A suite that could not run has no failed tests of its own, so it is added: 2 failed tests
      // and 1 such suite give 3.
      return { passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites };
    },
  },
  {
    name: 'Browser tests',
    args: ['e2e/run.mjs'],
    env: { RESULTS: browserResults },
    results: () => read(browserResults),
  },
];

const start = Date.now();

function run({ name, args, env, results }) {
  const colours = process.stdout.isTTY ? { FORCE_COLOR: '1' } : { NO_COLOR: '1' };
  const child = spawn(process.execPath, args, { cwd: root, env: { ...process.env, ...colours, ...env } });
  let said = '';
  for (const stream of [child.stdout, child.stderr]) stream.setEncoding('utf8').on('data', text => (said += text));
  return new Promise(resolve => {
    // `close` comes after both streams have ended, so `said` is complete; `exit` can come sooner.
    child.on('close', code => {
      const { passed = 0, failed = 0, leftOut } = results?.() ?? {};
      const ok = code === 0 && failed === 0;
      const outcome = leftOut ? `: left out, ${leftOut}` : results ? `: ${passed} passed, ${failed} failed` : '';
      // Counted from the common start, not from when this step began its work.
      const seconds = Math.round((Date.now() - start) / 1000);
      console.log(`${!ok ? '✗' : leftOut ? '–' : '✓'} ${name}${outcome} (${seconds} s)`);
      if (!ok) console.log(said);
      // A failed step resolves too, so `Promise.all` waits for the others before the folder is
      // removed.
      resolve({ ok, passed, failed });
    });
  });
}

const ended = await Promise.all(steps.map(run));
rmSync(notes, { recursive: true, force: true });

const sum = field => ended.reduce((total, step) => total + step[field], 0);
if (ended.some(step => !step.ok)) process.exitCode = 1;
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
