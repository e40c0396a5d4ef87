import { writeFileSync } from 'node:fs';
import { raw } from 'bwip-js/node';

/** A code to draw; `type` is its name in bwip-js. */
export interface VideoCode {
  text: string;
  type?:
    | 'ean13'
    | 'ean8'
    | 'upca'
    | 'upce'
    | 'code128'
    | 'code39'
    | 'rationalizedCodabar'
    | 'itf14'
    | 'qrcode'
    | 'datamatrix';
}

const WIDTH = 640;
const HEIGHT = 480;
const WHITE = 235;
const BLACK = 16;
const FRAMES_PER_SECOND = 5;

/** The code's modules, true for dark; a linear code has a single row. */
function modulesOf({ text, type = 'ean13' }: VideoCode): boolean[][] {
  const [code] = raw(type, text, '');
  if (!code) throw new Error(`bwip-js draws no ${type} of "${text}"`);
  if ('sbs' in code) return [code.sbs.flatMap((width, index) => Array<boolean>(width).fill(index % 2 === 0))];
  return Array.from({ length: code.pixy }, (_, row) =>
    Array.from(code.pixs.slice(row * code.pixx, (row + 1) * code.pixx), Boolean),
  );
}

/** One picture of the code in the middle of a white page, as brightness and two planes without colour. */
function drawFrame(code: VideoCode): Buffer {
  const modules = modulesOf(code);
  const columns = modules[0]!.length;
  const scale = Math.floor(Math.min((WIDTH * 0.8) / columns, (HEIGHT * 0.8) / modules.length));
  const rowHeight = modules.length === 1 ? HEIGHT / 2 : scale;
  const left = Math.floor((WIDTH - columns * scale) / 2);
  const top = Math.floor((HEIGHT - modules.length * rowHeight) / 2);

  const frame = Buffer.alloc(WIDTH * HEIGHT * 1.5, 128).fill(WHITE, 0, WIDTH * HEIGHT);
  for (let y = top; y < top + modules.length * rowHeight; y++) {
    modules[Math.floor((y - top) / rowHeight)]!.forEach((isDark, column) => {
      const start = y * WIDTH + left + column * scale;
      if (isDark) frame.fill(BLACK, start, start + scale);
    });
  }
  return frame;
}

/**
 * Writes a video that shows one code after the other, a second each, over and over. Chromium takes it for its camera
 * with the arguments of `codeCameraArguments`.
 */
export function writeCodeVideo(path: string, codes: VideoCode[]) {
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F${FRAMES_PER_SECOND}:1 Ip A1:1 C420mpeg2\n`;
  const frames = codes.flatMap((code) => {
    const frame = drawFrame(code);
    return Array.from({ length: FRAMES_PER_SECOND }, () => [Buffer.from('FRAME\n'), frame]).flat();
  });
  writeFileSync(path, Buffer.concat([Buffer.from(header), ...frames]));
}

/** Lets Chromium play the video as its camera, without a question to the user. */
export const codeCameraArguments = (path: string) => [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${path}`,
];
