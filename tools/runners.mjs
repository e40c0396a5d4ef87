/** The test runners. Each answers `{ ok, output }` with the numbers of its tests that `passed` and `failed`. */
import { mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import path from 'node:path';
import { bin, node, readJson } from './project.mjs';

/** Runs a program that writes its report into the file that it is given. */
async function withReport(start) {
  const folder = mkdtempSync(path.join(tmpdir(), 'tobrin-report-'));
  const file = path.join(folder, 'report.json');
  const result = await start(file);
  const report = readJson(file);
  rmSync(folder, { recursive: true });
  return [result, report];
}

export async function jest() {
  // Many tests wait for a clock, and leave their core to others.
  const workers = Math.ceil(availableParallelism() * 1.25);
  const [result, report] = await withReport((file) =>
    node([bin('jest'), '--silent', '--maxWorkers', String(workers), '--json', '--outputFile', file]),
  );
  if (!report) return result;
  const failed = report.numFailedTests + report.numRuntimeErrorTestSuites;
  return { ...result, passed: report.numPassedTests, failed };
}

const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)];

export async function playwright(CHROMIUM) {
  if (!CHROMIUM) {
    return { ok: false, output: 'Install Chrome, Edge or Chromium, or name its file in the setting CHROMIUM.' };
  }
  const [result, report] = await withReport((file) =>
    node([bin('@playwright/test', 'playwright'), 'test', '--reporter=line,json'], {
      env: { CHROMIUM, PLAYWRIGHT_JSON_OUTPUT_FILE: file },
    }),
  );
  if (!report) return result;
  const { expected, flaky, unexpected } = report.stats;
  const notes = specsOf(report)
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `passed only at its second try: ${file}:${line} ${title}`);
  return { ...result, passed: expected + flaky, failed: unexpected, notes };
}

/** Node's own runner, for tests of whole builds. Each file has a process of its own. */
export async function nodeTest(files, env) {
  const result = await node(['--import', 'tsx', '--test', '--test-reporter=tap', ...files], { env });
  const count = (outcome) => Number(result.output.match(new RegExp(`^# ${outcome} (\\d+)`, 'm'))?.[1] ?? 0);
  return { ...result, ok: result.ok && count('pass') > 0, passed: count('pass'), failed: count('fail') };
}

/** Deals the tests of each system's phone out to so many processes, which run side by side. */
export async function testPhones(shares) {
  const files = ['phones/android.test.ts', 'phones/ios.test.ts'];
  const results = await Promise.all(
    Array.from({ length: shares }, (_, share) => nodeTest(files, { PHONE_SHARE: `${share}/${shares}` })),
  );
  const sum = (outcome) => results.reduce((total, result) => total + result[outcome], 0);
  const failed = results.filter(({ ok }) => !ok);
  return {
    ok: !failed.length,
    output: failed.map(({ output }) => output).join('\n'),
    passed: sum('passed'),
    failed: sum('failed'),
  };
}
