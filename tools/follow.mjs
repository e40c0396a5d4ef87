/**
 * `npm run follow`: notes what the native code is like that the simulated phone is written after, as its files say at
 * their top. `--check` changes nothing, and fails when an update has changed any of it.
 */
import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { at, exitWith, filesIn, readJson } from './project.mjs';

const NOTES = at('phones/followed.json');

const nativeFiles = filesIn(at('node_modules')).filter((file) => /\.(kt|java|swift|mm?|cpp|h)$/.test(file));

function hashOf(name) {
  const [file, ...others] = nativeFiles.filter((each) => each.endsWith(path.normalize(`/${name}`)));
  if (!file) return undefined;
  if (others.length) exitWith(`Several native files are called ${name}. Name more of the path.`);
  return createHash('sha256').update(readFileSync(file)).digest('hex').slice(0, 16);
}

const followers = filesIn(at('phones')).flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(/^\/\/ Follows (.+)$/gm)].flatMap(([, names]) =>
    names.split(', ').map((name) => ({ name, model: path.relative(at(), file) })),
  ),
);
const notes = Object.fromEntries(followers.map(({ name }) => [name, hashOf(name)]).sort());
const lost = followers
  .filter(({ name }) => !notes[name])
  .map(({ name, model }) => `No package has a native file ${name}: read ${model} again.`);

if (process.argv.includes('--check')) {
  const known = readJson(NOTES);
  const changed = followers.filter(({ name }) => notes[name] && notes[name] !== known[name]);
  const news = changed.map(({ name, model }) =>
    name in known ? `${name} has changed: read ${model} again.` : `${name} is new in ${model}.`,
  );
  news.push(...lost);
  if (news.length) exitWith(`${news.join('\n')}\nOnce they agree: npm run follow`);
} else {
  if (lost.length) exitWith(lost.join('\n'));
  writeFileSync(NOTES, `${JSON.stringify(notes, null, 2)}\n`);
}
