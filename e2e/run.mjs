/*
 * Builds the app once into a temporary folder, runs the chosen test files against it and sums up
 * the results. Without a browser nothing is built or run. The outcome goes out as the exit code,
 * as printed lines and, if RESULTS names a file, as JSON.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { run } from 'node:test';
import { fileURLToPath } from 'node:url';
import { buildSample } from '../scripts/buildWeb.mjs';
import { findChromium } from './browser.mjs';

// `npm run e2e`, or only the files whose names begin like this: `npm run e2e -- start`

const [beginning = ''] = process.argv.slice(2);
const here = fileURLToPath(new URL('.', import.meta.url));
const files = readdirSync(here).filter(file => file.endsWith('.test.mjs') && file.startsWith(beginning));
const results = { passed: 0, failed: 0 };

async function runTests() {
  const build = mkdtempSync(join(tmpdir(), 'app-'));
  try {
    await buildSample(build);
    // Must be set before run starts, for the test processes inherit the environment.
    process.env.E2E_BUILD = build;
    for await (const { type, data } of run({ files: files.map(file => join(here, file)), concurrency: 4 })) {
      if (type === 'test:pass' || type === 'test:fail') report(data);
      if (type === 'test:stdout' || type === 'test:stderr') process.stdout.write(data.message);
    }
  } finally {
    // Runs after a failed build too, so no folder stays behind.
    rmSync(build, { recursive: true, force: true });
  }
}

function report({ name, details: { duration_ms, error } }) {
  results[error ? 'failed' : 'passed'] += 1;
  console.log(`${error ? '✗' : '✓'} ${name} (${Math.round(duration_ms)} ms)`);
  // The test runner wraps what a test threw; the cause is the original error, with the stack that
  // leads to it.
  if (error) console.log(error.cause?.stack ?? error.cause ?? error);
}

if (!findChromium()) {
  results.leftOut = 'no Chromium found on PATH';
  console.log(`The browser tests were left out: ${results.leftOut}.`);
  // Without a browser a change can't be judged, so where changes are judged it must be there.
  if (process.env.CI) process.exitCode = 1;
} else {
  // A build that fails is only printed here. Nothing has passed then, so the next line still sets
  // the exit code.
  await runTests().catch(error => console.error(error.message));
  if (results.failed || !results.passed) process.exitCode = 1;
  if (!process.env.RESULTS) console.log(`${results.passed} passed, ${results.failed} failed`);
}
if (process.env.RESULTS) writeFileSync(process.env.RESULTS, JSON.stringify(results));
