/** Builds that have every secret set, and a look at which of them are in the result. */
import { readFileSync } from 'node:fs';
import { at, filesIn } from './project.mjs';
import { onlySettings, SETTING_NAMES } from './settingsForTests.mjs';

const SECRETS = SETTING_NAMES.filter((name) => /SECRET|KEY|TOKEN|PASSWORD/.test(name));

const valueOf = (name) => `(the ${name})`;

/** The environment of such a build. */
export const everySecret = (channel) =>
  onlySettings({
    ...Object.fromEntries(SECRETS.map((name) => [name, valueOf(name)])),
    EXPO_PUBLIC_APP_CHANNEL: channel,
  });

/** Whether a text is in any file of a build. */
export function createTextSearch(folder) {
  const contents = filesIn(at(folder)).map((file) => readFileSync(file));
  return (text) => contents.some((content) => content.includes(text));
}

/** The secrets in a build, by their names without the prefix. */
export function secretsIn(folder) {
  const holds = createTextSearch(folder);
  return new Set(SECRETS.filter((name) => holds(valueOf(name))).map((name) => name.replace('EXPO_PUBLIC_', '')));
}
