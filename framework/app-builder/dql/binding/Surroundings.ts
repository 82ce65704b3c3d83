import type { ResolverContext } from '../resolve/ResolverContext';

export type Published = { readonly tags: readonly string[]; readonly value: unknown };

const NOTHING: ResolverContext = { contexts: [], tags: [] };

/**
 * The values that are published around a component, for the expressions inside. The object stays the same while its
 * values change, so that no component is rendered again because of it.
 */
export class Surroundings {
  private readonly followers = new Set<() => void>();
  private published?: Published;
  private last = { outside: NOTHING, published: this.published, record: NOTHING };

  constructor(private readonly outer?: Surroundings) {}

  /**
   * Sets the value that is read from now on. Components that were rendered with an older value learn of it by
   * `announce`.
   */
  publish(published: Published): void {
    this.published = published;
  }

  announce(published: Published): void {
    this.publish(published);
    for (const follower of [...this.followers]) follower();
  }

  /** Returns the same record until one of its values is published again. */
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

  follow(follower: () => void): () => void {
    const leaveOuter = this.outer?.follow(follower);
    this.followers.add(follower);
    return () => {
      this.followers.delete(follower);
      leaveOuter?.();
    };
  }
}
