import { Suspense, type PropsWithChildren } from 'react';

/** Leaves a screen's place empty until its code has arrived. */
export const WhileLoading = ({ children }: PropsWithChildren) => <Suspense fallback={null}>{children}</Suspense>;
