import type { ComponentType } from 'react';

/** Loads the app as soon as what it has stored can be read. */
export type OnceUnlocked = (load: () => ComponentType) => ComponentType;
