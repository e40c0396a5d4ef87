import type { RemoveDocument } from './types';

/** A browser has no such folder. */
export const removeDocument: RemoveDocument = () => {};
