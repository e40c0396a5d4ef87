import type { PropsWithChildren } from 'react';
import { H4 } from './Text';

/** Lets an address, a number or a code stand out in a paragraph. */
export const Bold = ({ children }: PropsWithChildren) => <H4>{children}</H4>;
