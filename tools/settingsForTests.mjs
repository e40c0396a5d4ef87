import { readFileSync } from 'node:fs';
import { at } from './project.mjs';

/** Every setting that `.env.example` names. */
export const SETTING_NAMES = readFileSync(at('.env.example'), 'utf8').match(/^\w+(?==)/gm);

/** The environment of a build that has these settings and none of the developer's own. */
export const onlySettings = (settings) => ({
  ...Object.fromEntries(SETTING_NAMES.map((name) => [name, undefined])),
  ...settings,
});
