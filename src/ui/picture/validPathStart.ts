/** A number in its full length: "12" is never 1 and 2. */
export const NUMBER = String.raw`[-+]?(?:\d+(?:\.\d*|(?![\d.]))|\.\d+)(?!\d)(?:[eE][-+]?\d+)?`;

const SPACES = String.raw`[ \t\r\n]*`;
const numbers = (count: number) => `${NUMBER}(?:${SPACES},)?${SPACES}`.repeat(count);
const flags = `[01],?${SPACES}`.repeat(2);

const STEP = new RegExp(
  `(?:[mlt]${SPACES}(?:${numbers(2)})+|[hv]${SPACES}(?:${numbers(1)})+|c${SPACES}(?:${numbers(6)})+|` +
    `[sq]${SPACES}(?:${numbers(4)})+|a${SPACES}(?:${numbers(3)}${flags}${numbers(2)})+|z${SPACES})`,
  'iy',
);

/** A drawing's path up to its first fault, where browsers end it. An Android phone would end the app. */
export function validPathStart(path: string) {
  const start = /^\s*(?=m)/i.exec(path);
  if (!start) return '';
  let end = start[0].length;
  STEP.lastIndex = end;
  while (STEP.test(path)) end = STEP.lastIndex;
  return path.slice(0, end);
}
