import { Fragment } from 'react';
import type * as Face from './types';

/** Nobody else writes on a phone's screen. */
export const TextPart: Face.TextPart = Fragment;
