import type { PropsWithChildren } from 'react';
import { getChildrenWithSlot } from '../dql/binding/slots';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * An error boundary that pages can put around their parts. If these can't be rendered, the children in the slot "error"
 * are shown.
 */
export const ErrorBoundaryComponent = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={getChildrenWithSlot(children, 'error')}>
    {getChildrenWithSlot(children)}
  </ErrorBoundary>
);
