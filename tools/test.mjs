/** `npm test`: installs what the tests need and runs them all. `npm test -- unit journeys` runs these parts alone. */
import { findChromium } from './chromium.mjs';
import { bin, buildWeb, checkNode, install, run, stop } from './project.mjs';

const program =
  (name, ...args) =>
  () =>
    run(bin(name), args, { quiet: true });

/** Parts of one stage run side by side; a stage waits for the one before it. */
const stages = [
  {
    types: program('tsc', '-p', '.'),
    'native types': program('tsc', '-p', 'tsconfig.native.json'),
    lint: program('eslint', '.', '--max-warnings', '0'),
    format: program('prettier', '--check', '.'),
    imports: program('depcruise', 'src', 'sandbox', '--config', '.dependency-cruiser.cjs'),
    schemas: () => run('node', ['tools/proto.mjs', '--check'], { quiet: true }),
    web: buildWeb,
  },
  { unit: program('jest', '--silent') },
  {
    journeys: async () => run(bin('playwright'), ['test'], { quiet: true, env: { CHROMIUM: await findChromium() } }),
  },
  { android: program('expo', 'export', '-p', 'android', '--output-dir', 'dist/android') },
];

const wanted = process.argv.slice(2);
const known = stages.flatMap(Object.keys);
const unknown = wanted.find((name) => !known.includes(name));
if (unknown) stop(`There is no part "${unknown}". The parts are: ${known.join(', ')}.`);

async function runPart([name, part]) {
  const start = Date.now();
  const { ok, output } = await part();
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${ok ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (!ok) console.log(output);
  return ok;
}

checkNode();
await install();
const results = [];
for (const stage of stages) {
  const parts = Object.entries(stage).filter(([name]) => !wanted.length || wanted.includes(name));
  results.push(...(await Promise.all(parts.map(runPart))));
}
process.exit(results.every(Boolean) ? 0 : 1);
