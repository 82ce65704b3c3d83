import { Component, type PropsWithChildren } from 'react';

/** Hides a block that fails to render, so that the rest of the feed remains. */
export class BlockBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    console.error('A block of the feed could not be rendered.', error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
