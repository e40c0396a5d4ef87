import type { ElementType, PropsWithChildren } from 'react';

/** Holds a string of a text that has other texts beside it. */
export type TextPart = ElementType<PropsWithChildren>;
