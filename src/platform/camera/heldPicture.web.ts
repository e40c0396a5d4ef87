import { createListeners } from '../shared/listeners';
import { hearPage, tellPage } from '../shared/sandboxPage';

export interface Held {
  file: Blob;
  address: string;
}

const changes = createListeners<void>();
let held: Held | undefined;

function replace(file?: Blob) {
  if (held) URL.revokeObjectURL(held.address);
  held = file && { file, address: URL.createObjectURL(file) };
  changes.tell();
}

/** The picture that somebody holds before the camera: picked from a file, or clicked on the sandbox's page. */
export const heldPicture = {
  get: () => held,
  subscribe: changes.add,
  hold: (file: Blob) => replace(file),
  /** Leaves alone a newer one. */
  putAway(picture: Held) {
    if (picture !== held) return;
    replace();
    tellPage('pictureGone', null);
  },
};

hearPage('picture', heldPicture.hold);
