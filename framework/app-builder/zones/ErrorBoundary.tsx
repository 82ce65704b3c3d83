import { type ComponentType, PureComponent, type ReactNode } from 'react';

type Props = { children?: ReactNode; fallback?: ReactNode | ComponentType<{ error: unknown }> };

type State = {
  hasError: boolean;
  error?: unknown;
  /** The children that could not be rendered. */
  failed?: ReactNode;
};

/** Renders a fallback for children that can't be rendered, until there are new children. */
export class ErrorBoundary extends PureComponent<Props, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError(error: unknown): State {
    return { error, failed: undefined, hasError: true };
  }

  static getDerivedStateFromProps({ children }: Props, { failed, hasError }: State): Partial<State> | null {
    if (!hasError || failed === children) return null;
    return failed === undefined
      ? { failed: children }
      : { error: undefined, failed: undefined, hasError: false };
  }

  override render() {
    const { children, fallback: Fallback } = this.props;
    const { error, hasError } = this.state;
    if (!hasError) return children;
    return typeof Fallback === 'function' ? <Fallback error={error} /> : Fallback;
  }
}
