import { openSync, type Font } from 'fontkit';
import { at } from '../../tools/project.mjs';

const inter = (name: string) => at(`node_modules/@expo-google-fonts/inter/${name}/Inter_${name}.ttf`);

/** The app's fonts, by the names of its theme. */
export const FONT_FILES: Record<string, string> = {
  'Antarctica-Light': inter('300Light'),
  'Antarctica-Light-Italic': inter('300Light_Italic'),
  'Antarctica-Regular': inter('400Regular'),
  'Antarctica-Medium': inter('500Medium'),
  'Antarctica-Medium-Italic': inter('500Medium_Italic'),
  'Antarctica-Bold': inter('700Bold'),
  'Voska Round': at('node_modules/@expo-google-fonts/nunito/800ExtraBold/Nunito_800ExtraBold.ttf'),
  // The app's own fonts have no Arabic letters, and the phones' take their place.
  'Noto Sans Arabic': at('node_modules/@expo-google-fonts/noto-sans-arabic/400Regular/NotoSansArabic_400Regular.ttf'),
};

/** What stands for the phone's own font. */
export const OWN_FONT = 'Antarctica-Regular';

export const ARABIC_FONT = 'Noto Sans Arabic';
const ARABIC = /(\p{Script_Extensions=Arabic}+)/u;

/** A letter that the font lacks, such as an emoji, in parts of the font's size. */
const FOREIGN_WIDTH = 1.2;

type TextExtent = { width: number; top: number; bottom: number };
export type FontFace = {
  ascent: number;
  descent: number;
  /** Of the whole font, by which Android leaves room above the first line and below the last. */
  top: number;
  bottom: number;
  /** How far a text reaches, for a font size of 1. */
  measure(text: string): TextExtent;
};

const faces = new Map<string, FontFace>();

function read(file: string): FontFace {
  const font = openSync(file) as Font;
  const unit = 1 / font.unitsPerEm;
  const known = new Map<string, TextExtent>();

  function measure(text: string): TextExtent {
    const letters = { width: 0, top: 0, bottom: 0 };
    if (file !== FONT_FILES[ARABIC_FONT] && ARABIC.test(text)) {
      for (const [index, piece] of text.split(ARABIC).entries()) {
        const { width, top, bottom } = index % 2 ? fontFace(ARABIC_FONT).measure(piece) : measure(piece);
        letters.width += width;
        letters.top = Math.max(letters.top, top);
        letters.bottom = Math.max(letters.bottom, bottom);
      }
      return letters;
    }
    const { glyphs, positions } = font.layout(text);
    glyphs.forEach(({ id, bbox }, index) => {
      letters.width += id ? positions[index]!.xAdvance * unit : FOREIGN_WIDTH;
      if (!id || !Number.isFinite(bbox.maxY)) return;
      letters.top = Math.max(letters.top, bbox.maxY * unit);
      letters.bottom = Math.max(letters.bottom, -bbox.minY * unit);
    });
    return letters;
  }
  return {
    ascent: font.ascent * unit,
    descent: -font.descent * unit,
    top: font.bbox.maxY * unit,
    bottom: -font.bbox.minY * unit,
    measure(text) {
      if (!known.has(text)) known.set(text, measure(text));
      return known.get(text)!;
    },
  };
}

export function fontFace(family = OWN_FONT): FontFace {
  const name = family in FONT_FILES ? family : OWN_FONT;
  if (!faces.has(name)) faces.set(name, read(FONT_FILES[name]!));
  return faces.get(name)!;
}
