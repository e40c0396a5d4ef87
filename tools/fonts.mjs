/** `npm run fonts`: cuts the phones' fonts into one small file for each script, into `public/fonts/`. */
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { at } from './project.mjs';

const FAMILIES = {
  'Voska Round': ['Nunito', '800ExtraBold'],
  'Antarctica-Light': ['Inter', '300Light'],
  'Antarctica-Regular': ['Inter', '400Regular'],
  'Antarctica-Medium': ['Inter', '500Medium'],
  'Antarctica-Bold': ['Inter', '700Bold'],
};

/** A browser fetches a file only when a text has one of its letters. */
const SCRIPTS = {
  latin: '20-7E A0-FF 152-153 2010-2027 202F 2039-203A 2082 20AC 2122 2190-2193 2212',
  extended: '100-151 154-17F 218-21B 20B4-20BD',
  cyrillic: '400-45F 490-491 2116',
  arabic: '600-6FF FE70-FEFC',
};

/**
 * WebKit outside Apple's systems draws all glyphs of a line at one height. The dots of this Arabic font are glyphs of
 * their own, so there the system's font takes its place.
 */
const DRAWS_DOTS = '(font:-apple-system-body) or (not (-webkit-hyphens:none))';

/** The names in a font that say under which licence it is. */
const LICENCE = [13, 14];

function lettersOf(range) {
  const [first, last = first] = range.split('-').map((hex) => parseInt(hex, 16));
  return String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, step) => first + step));
}

function readFont(name, weight) {
  const folder = name.replace(/\B[A-Z]/g, '-$&').toLowerCase();
  return readFileSync(at('node_modules/@expo-google-fonts', folder, weight, `${name}_${weight}.ttf`));
}

rmSync(at('public/fonts'), { recursive: true, force: true });
mkdirSync(at('public/fonts'));

const faces = [];
for (const [family, [name, weight]] of Object.entries(FAMILIES)) {
  for (const [script, letters] of Object.entries(SCRIPTS)) {
    const ranges = letters.split(' ');
    const font = readFont(script === 'arabic' ? 'NotoSansArabic' : name, weight);
    const file = `${script}-${parseInt(weight)}.woff2`;
    const part = await subsetFont(font, ranges.map(lettersOf).join(''), {
      targetFormat: 'woff2',
      preserveNameIds: LICENCE,
    });
    writeFileSync(at('public/fonts', file), part);
    const face = `@font-face{font-family:"${family}";src:url(${file});font-display:swap;unicode-range:U+${ranges.join(',U+')}}`;
    faces.push(script === 'arabic' ? `@supports ${DRAWS_DOTS}{${face}}` : face);
  }
}
writeFileSync(at('public/fonts/fonts.css'), `/* Written by \`npm run fonts\`. */\n${faces.join('\n')}\n`);
