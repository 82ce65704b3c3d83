import { Component, type PropsWithChildren } from 'react';

/** Leaves out a block that can't be rendered, so that the rest of the feed stays. */
export class BlockBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    console.error('A block of the feed could not be drawn.', error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}
