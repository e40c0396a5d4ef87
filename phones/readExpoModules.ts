import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { at, filesIn } from '../tools/project.mjs';
import type { ExpoModule, Members } from './native/expo';

/** Both systems' languages define a module by the same words: `AsyncFunction("takePicture")`, `Class(VideoPlayer.self)`. */
const WORD = /^( *)(Name|Class|View|AsyncFunction|Function|Property|Constant|Prop)(?:<[^(]*>)?\(\s*"?(\w+)/gm;

/** What belongs to a class or a view stands further in. */
const MARGIN_OF_MODULE = 4;

const noMembers = (): Members => ({ functions: [], asyncFunctions: [], fields: [] });

function readDefinition(text: string): [string, ExpoModule] {
  const events = [...text.matchAll(/"(on[A-Z]\w+)"/g)].map(([, event]) => event!);
  const module: ExpoModule = { ...noMembers(), classes: {}, props: [], events };
  let name = '';
  let inner: Members = module;
  for (const [, margin, word, given = ''] of text.matchAll(WORD)) {
    const owner = margin!.length > MARGIN_OF_MODULE ? inner : module;
    if (word === 'Name' && owner === module) name = text.match(new RegExp(`\\b${given} = "(\\w+)"`))?.[1] ?? given;
    else if (word === 'Class') inner = module.classes[given] = noMembers();
    else if (word === 'View') inner = module;
    else if (word === 'Prop') module.props.push(given);
    else if (word === 'Function') owner.functions.push(given);
    else if (word === 'AsyncFunction') owner.asyncFunctions.push(given);
    else owner.fields.push(given);
  }
  return [name, module];
}

/** What the Expo modules define natively. They have no declaration but their own code. */
export function readExpoModules(platform: string): Record<string, ExpoModule> {
  const sources = readdirSync(at('node_modules'))
    .filter((name) => name.startsWith('expo'))
    .map((name) => at('node_modules', name, platform))
    .filter((folder) => existsSync(folder))
    .flatMap(filesIn)
    .filter((file) => /\.(kt|swift)$/.test(file))
    .map((file) => readFileSync(file, 'utf8'));
  return Object.fromEntries(sources.filter((text) => /\bfunc? definition\(\)/.test(text)).map(readDefinition));
}
