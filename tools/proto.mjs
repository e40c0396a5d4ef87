/** `npm run proto`: makes both sides' gRPC code from `proto/`. `--check` changes nothing and fails when it is stale. */
import { cpSync, existsSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { at, bin, exitWith, filesIn, node } from './project.mjs';

const folders = ['src/api/proto', 'sandbox/proto'];
const fresh = '.cache/proto';

/** A folder's files by name, with their content. */
const read = (folder) =>
  existsSync(folder) ? filesIn(folder).map((file) => [path.relative(folder, file), readFileSync(file, 'utf8')]) : [];

rmSync(at(fresh), { recursive: true, force: true });
// The launcher finds the program in the package for this platform, also where npm runs no install scripts.
const buf = bin('@bufbuild/buf', 'buf');
const args = [buf, 'generate', 'proto', '--template', 'proto/buf.gen.yaml', '--output', fresh];
const { ok, output } = await node(args);
if (!ok) exitWith(`${output}\nThe schemas in proto/ could not be compiled; the lines above say why.`);

const stale = folders.filter((folder) => JSON.stringify(read(at(folder))) !== JSON.stringify(read(at(fresh, folder))));
if (process.argv.includes('--check')) {
  if (stale.length)
    exitWith(`The code in ${stale.join(' and ')} does not fit the schemas. Make it anew: npm run proto`);
} else {
  for (const folder of stale) {
    rmSync(at(folder), { recursive: true, force: true });
    cpSync(at(fresh, folder), at(folder), { recursive: true });
  }
  console.log(stale.length ? `Made ${stale.join(' and ')}` : 'The generated code is up to date');
}
