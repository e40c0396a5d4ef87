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

/** What is in view at one time: a code, or several, one below the other. */
export type VideoScene = VideoCode | VideoCode[];

const SIZE = 640;
/** Of the square picture an upright phone shows the middle only. */
const CODE_WIDTH = 240;
const WHITE = 235;
const BLACK = 16;
const FRAMES_PER_SECOND = 5;
/** Between two scenes, while the user takes the next package. */
const EMPTY_FRAMES = 4;

/** The code's modules, true for dark; a linear code has a single row. */
function modulesOf({ text, type = 'ean13' }: VideoCode): boolean[][] {
  const [code] = raw(type, text, '');
  if (!code) throw new Error(`bwip-js draws no ${type} of "${text}"`);
  if ('sbs' in code) return [code.sbs.flatMap((width, index) => Array<boolean>(width).fill(index % 2 === 0))];
  return Array.from({ length: code.pixy }, (_, row) =>
    Array.from(code.pixs.slice(row * code.pixx, (row + 1) * code.pixx), Boolean),
  );
}

/** One picture of the codes on a white page, as brightness and two planes without colour. */
function drawFrame(codes: VideoCode[]): Buffer {
  const frame = Buffer.alloc(SIZE * SIZE * 1.5, 128).fill(WHITE, 0, SIZE * SIZE);
  codes.map(modulesOf).forEach((modules, index) => {
    const columns = modules[0]!.length;
    const scale = Math.floor(CODE_WIDTH / columns);
    const rowHeight = modules.length === 1 ? CODE_WIDTH / 2 : scale;
    const left = Math.floor((SIZE - columns * scale) / 2);
    const top = Math.floor((SIZE * (index + 0.5)) / codes.length - (modules.length * rowHeight) / 2);

    for (let y = top; y < top + modules.length * rowHeight; y++) {
      modules[Math.floor((y - top) / rowHeight)]!.forEach((isDark, column) => {
        const start = y * SIZE + left + column * scale;
        if (isDark) frame.fill(BLACK, start, start + scale);
      });
    }
  });
  return frame;
}

const hold = (codes: VideoCode[], frames: number) =>
  Array<Buffer[]>(frames)
    .fill([Buffer.from('FRAME\n'), drawFrame(codes)])
    .flat();

/**
 * Writes a video that shows one scene after the other, a second each, over and over; a single one stays in view.
 * Chromium takes it for its camera with the arguments of `codeCameraArguments`.
 */
export function writeCodeVideo(path: string, scenes: VideoScene[]) {
  const header = `YUV4MPEG2 W${SIZE} H${SIZE} F${FRAMES_PER_SECOND}:1 Ip A1:1 C420mpeg2\n`;
  const gap = hold([], scenes.length === 1 ? 0 : EMPTY_FRAMES);
  const frames = scenes.flatMap((scene) => [...hold([scene].flat(), FRAMES_PER_SECOND), ...gap]);
  writeFileSync(path, Buffer.concat([Buffer.from(header), ...frames]));
}

/** Lets Chromium play the video as its camera, without a question to the user. */
export const codeCameraArguments = (path: string) => [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${path}`,
];
