import type { PropsWithChildren } from 'react';
import { getChildrenWithSlot } from '../dql/binding/slots';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * An error boundary for the parts of a page. If these can't be rendered, the children in the slot "error" are shown.
 */
export const ErrorBoundaryComponent = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={getChildrenWithSlot(children, 'error')}>
    {getChildrenWithSlot(children)}
  </ErrorBoundary>
);
