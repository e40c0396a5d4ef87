import { chromium, type Page } from '@playwright/test';
import { codeCameraArguments, writeCodeVideo, type VideoScene } from './codeVideo';
import { test as base } from './test';

/** Each test has a browser of its own, whose camera sees these codes, one after the other, over and over. */
export const test = base.extend<{ camera: { sees: VideoScene[] } }>({
  camera: [{ sees: [] }, { option: true }],
  page: async ({ camera, baseURL, viewport, locale, geolocation }, use, info) => {
    const video = info.outputPath('camera.y4m');
    writeCodeVideo(video, camera.sees);
    const browser = await chromium.launch({
      executablePath: process.env.CHROMIUM,
      args: codeCameraArguments(video),
    });
    const permissions = geolocation ? ['camera', 'geolocation'] : ['camera'];
    await use(await browser.newPage({ baseURL, viewport, locale, geolocation, permissions }));
    await browser.close();
  },
});

const darken = () => {
  const { mediaDevices } = navigator;
  if (!mediaDevices) return; // a blank page
  const disableVideo = (stream: MediaStream) => stream.getVideoTracks().forEach((track) => (track.enabled = false));
  const open = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await open(wanted);
    disableVideo(stream);
    return stream;
  };
  document.querySelectorAll('video').forEach(({ srcObject }) => disableVideo(srcObject as MediaStream));
};

/** From now on the camera sees nothing, also after a reload. */
export async function darkenCamera(page: Page) {
  await page.addInitScript(darken);
  await page.evaluate(darken);
}
