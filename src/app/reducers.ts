import type { StateFromReducersMapObject } from '@reduxjs/toolkit';

/** One key per slice. */
export const reducers = {};

export type RootState = StateFromReducersMapObject<typeof reducers>;
