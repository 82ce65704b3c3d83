import { addContext, type ResolverContext } from '../resolve/ResolverContext';

export type Published = { readonly tags: readonly string[]; readonly value: unknown };

const EMPTY_CONTEXT: ResolverContext = { contexts: [], tags: [] };

/**
 * The values that the ancestors of a component publish to its expressions. The object is stable while its values
 * change, so that it causes no re-renders.
 */
export class DataScope {
  private readonly subscribers = new Set<() => void>();
  private published?: Published;
  private last = { outerContext: EMPTY_CONTEXT, published: this.published, context: EMPTY_CONTEXT };

  constructor(private readonly outer?: DataScope) {}

  /** Sets the value to read from now on. `notify` re-renders the components that use an older one. */
  publish(published: Published): void {
    this.published = published;
  }

  notify(published: Published): void {
    this.publish(published);
    for (const subscriber of [...this.subscribers]) subscriber();
  }

  /** Returns the same object until one of its values is published again. */
  read(): ResolverContext {
    const { published } = this;
    const outerContext = this.outer?.read() ?? EMPTY_CONTEXT;
    if (published && (outerContext !== this.last.outerContext || published !== this.last.published)) {
      const context = addContext(outerContext, published.value, published.tags);
      this.last = { outerContext, published, context };
    }
    return this.last.context;
  }

  subscribe(subscriber: () => void): () => void {
    const unsubscribeOuter = this.outer?.subscribe(subscriber);
    this.subscribers.add(subscriber);
    return () => {
      this.subscribers.delete(subscriber);
      unsubscribeOuter?.();
    };
  }
}
