import type { PropsWithChildren } from 'react';
import { getChildrenWithSlot } from '../dql/binding/slots';
import { ErrorBoundary } from './ErrorBoundary';

/** An error boundary on a page. If its children can't be rendered, those in the slot "error" are shown. */
export const ErrorBoundaryComponent = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={getChildrenWithSlot(children, 'error')}>
    {getChildrenWithSlot(children)}
  </ErrorBoundary>
);
