/** A record of content as its editors wrote it. Nothing in it can be relied upon but what is checked. */
export type ContentRecord = { readonly [field: string]: unknown };

/** One node of a content tree: its kind, what lies in it, and the settings that its component reads. */
export type EngagementBlock = ContentRecord & {
  readonly private_type?: string;
  readonly private_blocks?: readonly EngagementBlock[];
  readonly id?: string;
  readonly key?: string;
  readonly cid?: string;
  readonly name?: string;
};

/** The story that opens from a post: blocks, and how they are presented. */
export type Story = ContentRecord & {
  readonly private_type?: string;
  readonly private_blocks?: readonly EngagementBlock[];
  /** The id by which the story is found: that of its post, or of a card in the post. */
  readonly id?: string;
  readonly postId?: string;
  readonly name?: string;
};

/** A post as the feed renders it: the fields of its content, and a few of the post itself. */
export type FeedPost = EngagementBlock & {
  readonly id: string;
  readonly tags?: readonly string[];
  readonly customids?: readonly { slug: string }[];
  readonly story?: Story;
  readonly deeplinkTag?: string;
};

export type FeedTag = { id: string; title: string; slug: string; order: number };

/** A post as the service's client gives it. */
export type EngagementPost = {
  id: string;
  published: Date;
  isNew?: boolean;
  /** The post's content, as its editors wrote it. */
  message: PostMessage;
  title?: string;
  inbox?: unknown;
  attributes?: unknown;
};

export type PostMessage = ContentRecord & {
  readonly id?: string;
  readonly title?: string;
  readonly tags?: readonly string[];
  readonly customids?: readonly { slug: string }[];
  readonly content?: ContentRecord;
};
