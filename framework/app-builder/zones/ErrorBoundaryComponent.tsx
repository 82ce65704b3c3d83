import { type PropsWithChildren, PureComponent, type ReactNode } from 'react';
import { getChildrenWithSlot } from '../dql/binding/slots';

type Props = { children?: ReactNode; fallback?: ReactNode };
type State = {
  hasError: boolean;
  /** The children that could not be rendered. */
  failed?: ReactNode;
};

/** Renders a fallback for children that can't be rendered, until there are new children. */
class ErrorBoundary extends PureComponent<Props, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  static getDerivedStateFromProps({ children }: Props, { failed = children, hasError }: State): State {
    return hasError && failed === children ? { failed, hasError } : { failed: undefined, hasError: false };
  }

  override render() {
    return this.state.hasError ? this.props.fallback : this.props.children;
  }
}

/** An error boundary on a page. If its children can't be rendered, those in the slot "error" are shown. */
export const ErrorBoundaryComponent = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={getChildrenWithSlot(children, 'error')}>
    {getChildrenWithSlot(children)}
  </ErrorBoundary>
);
