import type { Platform } from '../native/answers';
import type { ViewNode } from '../native/views';
import { fontFace } from './fonts';

type Props = ViewNode['props'];

/** A piece of text in one look. */
export type Run = { text: string; props: Props; node: ViewNode };
export type Line = {
  runs: (Run & { x: number; width: number })[];
  y: number;
  width: number;
  height: number;
  /** From the line's top. */
  baseline: number;
};
export type Paragraph = {
  lines: Line[];
  width: number;
  height: number;
  /** Lines are missing, for which there was no room. */
  isCut: boolean;
  /** A word is broken in its middle. */
  isTorn: boolean;
  scale: number;
};

/** A text's look goes over to those within it. */
const INHERITED =
  /^(font|lineHeight|letterSpacing|color|text(Align|Transform|Decoration|Shadow)|adjustsFont|allowFont|includeFont)/;
const inherited = (props: Props) =>
  Object.fromEntries(Object.entries(props).filter(([name, value]) => INHERITED.test(name) && value !== null));

const TRANSFORMS: Record<string, (text: string) => string> = {
  uppercase: (text) => text.toUpperCase(),
  lowercase: (text) => text.toLowerCase(),
  capitalize: (text) => text.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase()),
};

export function runsOf(node: ViewNode, outer: Props = {}): Run[] {
  const props = { ...outer, ...inherited(node.props) };
  return node.children.flatMap((child) => {
    if (child.viewName !== 'RCTRawText') return /Text/.test(child.viewName) ? runsOf(child, props) : [];
    const change = TRANSFORMS[String(props.textTransform)] ?? String;
    return [{ text: change(String(child.props.text ?? '')), props, node }];
  });
}

export const fontSizeOf = ({ fontSize }: Props) => Number(fontSize ?? 14);

function widthOf(text: string, props: Props, scale: number) {
  const spacing = Number(props.letterSpacing ?? 0) * text.length;
  return fontFace(props.fontFamily as string).measure(text).width * fontSizeOf(props) * scale + spacing;
}

/** Cuts a text where a line may end, and keeps what belongs to one piece together. */
function piecesOf(runs: Run[]) {
  const whole = runs.map(({ text }) => text).join('');
  const ends = [...whole.matchAll(/\n|[^\n]*?(?:[^\S\n\u00a0\u202f]+|\p{L}[-–—](?=\p{L})|(?=\n)|$)/gu)]
    .filter(([text]) => text)
    .map(({ index, 0: text }) => index + text.length);
  const pieces: Run[][] = ends.map(() => []);
  let place = 0;
  let piece = 0;
  for (const run of runs) {
    for (let rest = run.text; rest;) {
      const part = rest.slice(0, ends[piece]! - place);
      pieces[piece]!.push({ ...run, text: part });
      rest = rest.slice(part.length);
      place += part.length;
      if (place === ends[piece]) piece += 1;
    }
  }
  return pieces;
}

function heightOf(props: Props, platform: Platform, scale: number) {
  const { ascent, descent } = fontFace(props.fontFamily as string);
  const size = fontSizeOf(props) * scale;
  const own = (ascent + descent) * size;
  const height = props.lineHeight ? Number(props.lineHeight) : own;
  // An iPhone takes what a lower line lacks from its top only.
  const isCut = platform === 'ios' && height < own;
  const above = (height - own) / (isCut ? 1 : 2);
  return { height: platform === 'android' ? Math.ceil(height) : height, baseline: ascent * size + above };
}

/** What fits into the last line, and the sign that there is more. */
function shorten(runs: Run[], room: number, scale: number) {
  const kept: Run[] = [];
  let rest = room - widthOf('…', runs[0]!.props, scale);
  for (const run of runs) {
    const letters = [...run.text.replace('\n', ' ')];
    const widths = letters.map((letter) => widthOf(letter, run.props, scale));
    const count = widths.findIndex((width) => (rest -= width) < 0);
    if (count < 0) kept.push(run);
    else return [...kept, { ...run, text: `${letters.slice(0, count).join('').trimEnd()}…` }];
  }
  return kept;
}

type Limits = { width: number; lines?: number; platform: Platform };

/** Joins what belongs to one text: letters stand nearer to some than to others. */
function joined(line: Run[]) {
  const whole: Run[] = [];
  for (const run of line) {
    const last = whole.at(-1);
    if (last?.node === run.node) last.text += run.text;
    else whole.push({ ...run });
  }
  return whole;
}

function breakLines(runs: Run[], { width: room, lines: most = 0, platform }: Limits, scale: number): Paragraph {
  const lines: Run[][] = [[]];
  let used = 0;
  let isTorn = false;
  const width = (piece: Run[]) => piece.reduce((sum, { text, props }) => sum + widthOf(text, props, scale), 0);
  const trimmed = (piece: Run[]) =>
    piece.map((run, index) => (index < piece.length - 1 ? run : { ...run, text: run.text.trimEnd() }));
  const begin = () => {
    lines.push([]);
    used = 0;
  };
  for (const piece of piecesOf(runs)) {
    if (piece[0]!.text === '\n') {
      lines.at(-1)!.push({ ...piece[0]!, text: '' });
      begin();
      continue;
    }
    const own = width(trimmed(piece));
    const isOver = used + own > room + 0.01 && width(trimmed(joined([...lines.at(-1)!, ...piece]))) > room + 0.01;
    if (used && isOver) begin();
    if (own <= room + 0.01) {
      lines.at(-1)!.push(...piece);
      used += width(piece);
      continue;
    }
    isTorn ||= own > 0;
    for (const run of piece) {
      for (const letter of run.text) {
        const letterWidth = widthOf(letter, run.props, scale);
        if (used && used + letterWidth > room) begin();
        lines.at(-1)!.push({ ...run, text: letter });
        used += letterWidth;
      }
    }
  }
  if (lines.length > 1 && !lines.at(-1)!.length) lines.pop();
  const shown = most ? lines.slice(0, most) : lines;
  if (shown.length < lines.length) shown[most - 1] = shorten(lines.slice(most - 1).flat(), room, scale);
  let y = 0;
  const laid = shown.map((line): Line => {
    let x = 0;
    const placed = trimmed(joined(line)).map((run) => {
      const runWidth = widthOf(run.text, run.props, scale);
      x += runWidth;
      return { ...run, x: x - runWidth, width: runWidth };
    });
    const heights = (line.length ? line : runs.slice(-1)).map(({ props }) => heightOf(props, platform, scale));
    const height = Math.max(0, ...heights.map((each) => each.height));
    const baseline = Math.max(0, ...heights.map((each) => each.baseline));
    y += height;
    return { runs: placed, y: y - height, width: x, height, baseline };
  });
  const isWrapped = lines.length > 1 && !runs.some(({ text }) => text.includes('\n'));
  const widest = Math.max(0, ...laid.map((line) => line.width));
  return {
    lines: laid,
    width: isWrapped && Number.isFinite(room) ? room : Math.min(widest, room),
    height: y,
    isCut: shown.length < lines.length,
    isTorn,
    scale,
  };
}

/** Android leaves room for the font's tallest letters, unless the line's height is given. */
function withFontPadding(paragraph: Paragraph, [first]: Run[]): Paragraph {
  if (!first || first.props.lineHeight || first.props.includeFontPadding === false) return paragraph;
  const face = fontFace(first.props.fontFamily as string);
  const size = fontSizeOf(first.props) * paragraph.scale;
  const above = Math.max(0, face.top - face.ascent) * size;
  const below = Math.max(0, face.bottom - face.descent) * size;
  const lines = paragraph.lines.map((line) => ({ ...line, y: line.y + above }));
  return { ...paragraph, lines, height: Math.ceil(paragraph.height + above + below) };
}

const SMALLEST = 0.3;
const STEP = 0.05;

/** Breaks a text into lines as the system does. */
export function layOutParagraph(runs: Run[], limits: Limits, isShrinking = false): Paragraph {
  let scale = 1;
  let paragraph = breakLines(runs, limits, scale);
  while (isShrinking && (paragraph.isCut || paragraph.isTorn) && scale > SMALLEST) {
    scale -= STEP;
    paragraph = breakLines(runs, limits, scale);
  }
  return limits.platform === 'android' ? withFontPadding(paragraph, runs) : paragraph;
}
