import type { ResolverContext } from '../resolve/ResolverContext';

export type Published = { readonly tags: readonly string[]; readonly value: unknown };

const NOTHING: ResolverContext = { contexts: [], tags: [] };

/**
 * The values published around a component, for the expressions inside. The object is stable while its values change, so
 * that it causes no re-renders.
 */
export class DataScope {
  private readonly subscribers = new Set<() => void>();
  private published?: Published;
  private last = { outside: NOTHING, published: this.published, record: NOTHING };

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
    const outside = this.outer?.read() ?? NOTHING;
    if (published && (outside !== this.last.outside || published !== this.last.published)) {
      const { contexts, tags = [] } = outside;
      const record = { contexts: [published.value, ...contexts], tags: [published.tags, ...tags] };
      this.last = { outside, published, record };
    }
    return this.last.record;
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
