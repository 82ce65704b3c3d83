import { type PropsWithChildren, Suspense } from 'react';
import { LateLoading } from './LateLoading';

/** Holds a screen's place while parts of it load: a navigator's `screenLayout`. */
export const inSuspense = ({ children }: PropsWithChildren) => (
  <Suspense fallback={<LateLoading />}>{children}</Suspense>
);
