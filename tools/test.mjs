/** `npm test`: installs what the tests need and runs them all. `npm test -- unit journeys` runs these parts alone. */
import { availableParallelism, totalmem } from 'node:os';
import { findLightChromium } from './chromium.mjs';
import { bin, buildKitPage, buildWeb, exitWith, install, node, requireNode } from './project.mjs';
import { jest, nodeTest, playwright, testPhones } from './runners.mjs';

const SIDE_BY_SIDE = Math.max(1, Math.min(availableParallelism(), Math.floor(totalmem() / 2e9)));

function once(make) {
  let made;
  return () => (made ??= make());
}

// What the journeys need is got ready while other parts run.
const kitPage = once(buildKitPage);
const browser = once(findLightChromium);

/** Parts of one stage run side by side, the slow ones first. Tests that wait for a clock have a stage to themselves. */
const stages = [
  {
    phones: async () => {
      const bundles = await node(['--import', 'tsx', 'phones/bundleAhead.ts']);
      return bundles.ok ? testPhones(Math.ceil(SIDE_BY_SIDE / 2)) : bundles;
    },
    web: async () => {
      const result = await nodeTest(['tools/bundles.test.mjs']);
      // It is made of the same modules, which are compiled by now.
      const page = await kitPage();
      return page.ok ? result : page;
    },
    lint: () => node([bin('eslint'), '.', '--max-warnings', '0']),
    types: () => node([bin('typescript', 'tsc'), '-p', '.']),
    'native types': () => node([bin('typescript', 'tsc'), '-p', 'tsconfig.native.json']),
    scripts: () => nodeTest(['tools/scripts/planScripts.test.mjs']),
    start: () => nodeTest(['tools/whenNpmHasGone.test.mjs']),
    projects: () => nodeTest(['plugins/projects.test.mjs']),
    format: () => node([bin('prettier'), '--check', '.']),
    imports: () =>
      node([
        bin('dependency-cruiser', 'depcruise'),
        'src',
        'sandbox',
        '--config',
        '.dependency-cruiser.cjs',
        '-T',
        'err-long',
      ]),
    unused: () => node([bin('knip'), '--no-progress']),
    schemas: () => node(['tools/proto.mjs', '--check']),
    models: () => node(['tools/follow.mjs', '--check']),
  },
  { unit: jest },
  {
    journeys: async () => {
      const builds = await Promise.all([buildWeb(), kitPage()]);
      return builds.find(({ ok }) => !ok) ?? playwright(await browser());
    },
  },
];

const wanted = process.argv.slice(2);
const isWanted = (name) => !wanted.length || wanted.includes(name);
const known = stages.flatMap(Object.keys);
const unknown = wanted.find((name) => !known.includes(name));
if (unknown) exitWith(`There is no part "${unknown}". The parts are: ${known.join(', ')}.`);

const total = { passed: 0, failed: 0 };

/** A part that has no tests of its own counts as one, and so does a failure outside its tests. */
async function runPart([name, part]) {
  const start = Date.now();
  const { ok, output, passed = ok ? 1 : 0, failed = 0, notes = [] } = await part();
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (!ok) console.log(output);
  for (const note of notes) console.log(`  ! ${note}`);
  total.passed += passed;
  total.failed += Math.max(failed, ok ? 0 : 1);
}

requireNode();
if (isWanted('journeys')) void browser();
await install();
for (const stage of stages) {
  const waiting = Object.entries(stage).filter(([name]) => isWanted(name));
  if (!waiting.length) continue;
  console.log(`Running ${waiting.map(([name]) => name).join(', ')}`);
  const work = async () => {
    while (waiting.length) await runPart(waiting.shift());
  };
  await Promise.all(Array.from({ length: SIDE_BY_SIDE }, work));
}
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
