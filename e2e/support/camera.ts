import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { codeCameraArguments, writeCodeVideo, type VideoCode } from './codeVideo';

/** For `test.use`: the phone's camera sees these codes, one after the other, over and over. */
export function cameraSeeing(...codes: VideoCode[]) {
  const video = join(mkdtempSync(join(tmpdir(), 'camera-')), 'codes.y4m');
  writeCodeVideo(video, codes);
  return { executablePath: process.env.CHROMIUM, args: codeCameraArguments(video) };
}

/** From now on the camera sees nothing, also after a reload. */
export async function lowerPhone(page: Page) {
  const darken = () => {
    const { mediaDevices } = navigator;
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      stream.getVideoTracks().forEach((track) => (track.enabled = false));
      return stream;
    };
    for (const video of document.querySelectorAll('video')) {
      (video.srcObject as MediaStream).getVideoTracks().forEach((track) => (track.enabled = false));
    }
  };
  await page.addInitScript(darken);
  await page.evaluate(darken);
}
