import type { ReactNode } from 'react';

/** Makes a text's strings so that each can change while something else has taken its place in the page. */
export type TextParts = (children: ReactNode) => ReactNode;
