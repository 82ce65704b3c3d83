import type { PropsWithChildren } from 'react';
import { getChildrenWithSlot } from '../dql/binding/slots';
import { ErrorBoundary } from './ErrorBoundary';

/** Fences off a part of a page: if it can't be drawn, the children of the slot "error" are. */
export const ErrorBoundaryComponent = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={getChildrenWithSlot(children, 'error')}>
    {getChildrenWithSlot(children)}
  </ErrorBoundary>
);
