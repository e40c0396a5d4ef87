import type * as Reader from 'pdfjs-dist';
import readerAddress from 'pdfjs-dist/legacy/build/pdf.min.mjs';
import workerAddress from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';
import pictureDecoder from 'pdfjs-dist/wasm/openjpeg.wasm';

/** Each page is a bitmap, and a small file can hold thousands of pages, or one that is miles long. */
const MAX_PAGES = 10;
const LONGEST_SIDE = 8192;

/** What the reader asks for while it draws. Only the pictures of some scanners can't do without: they would be missing. */
class Extras {
  async fetch({ filename }: { filename: string }) {
    if (filename !== 'openjpeg.wasm') throw new Error(`The reader has to do without ${filename}`);
    return new Uint8Array(await (await fetch(pictureDecoder)).arrayBuffer());
  }
}

/** Gives the document's pages one by one, `width` pixels wide, until `signal` ends it. */
export async function* drawPages(uri: string, width: number, signal: AbortSignal) {
  const [reader, answer]: [typeof Reader, Response] = await Promise.all([
    import(/* @metro-ignore */ new URL(readerAddress, location.href).href),
    fetch(uri, { signal }),
  ]);
  if (!answer.ok) throw new Error('The document did not arrive');
  reader.GlobalWorkerOptions.workerSrc = workerAddress;
  const reading = reader.getDocument({
    data: await answer.arrayBuffer(),
    isEvalSupported: false,
    BinaryDataFactory: Extras,
  });
  try {
    const pdf = await reading.promise;
    for (let number = 1; number <= Math.min(pdf.numPages, MAX_PAGES); number++) {
      const page = await pdf.getPage(number);
      const paper = page.getViewport({ scale: 1 });
      const viewport = page.getViewport({ scale: Math.min(width / paper.width, LONGEST_SIDE / paper.height) });
      const canvas = Object.assign(document.createElement('canvas'), {
        width: viewport.width,
        height: viewport.height,
      });
      await page.render({ canvas, viewport }).promise;
      signal.throwIfAborted();
      yield canvas;
    }
  } finally {
    await reading.destroy();
  }
}
