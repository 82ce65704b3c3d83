import type { ResolverContext } from '../resolve/ResolverContext';

export type Published = { readonly tags: readonly string[]; readonly value: unknown };

const NOTHING: ResolverContext = { contexts: [], tags: [] };

/** What is published around a component. It stays the same object while its values change, so nobody draws for it. */
export class Surroundings {
  private readonly followers = new Set<() => void>();
  private published?: Published;
  private last = { outside: NOTHING, published: this.published, record: NOTHING };

  constructor(private readonly outer?: Surroundings) {}

  /** What is read from now on. Whoever has been drawn with an older value hears of it by `announce`. */
  publish(published: Published): void {
    this.published = published;
  }

  announce(published: Published): void {
    this.publish(published);
    for (const follower of [...this.followers]) follower();
  }

  /** The same record until something in it is published anew. */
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
