/** Raw content from editors. None of its fields can be trusted without a check. */
export type ContentRecord = { readonly [field: string]: unknown };

/** A node of a content tree: its type, its children, and the settings of its component. */
export type EngagementBlock = ContentRecord & {
  readonly private_type?: string;
  readonly private_blocks?: readonly EngagementBlock[];
  readonly id?: string;
  readonly key?: string;
  /** The component's id in analytics events. */
  readonly cid?: string;
  readonly name?: string;
};

/** The story that a post opens: blocks, and how they are presented. It has the id of its post, or of a card in it. */
export type Story = EngagementBlock & { readonly postId?: string };

/** A post as the feed renders it: the fields of its content, and a few of the post itself. */
export type FeedPost = EngagementBlock & {
  readonly id: string;
  readonly tags?: readonly string[];
  readonly customids?: readonly { slug: string }[];
  readonly story?: Story;
  readonly deeplinkTag?: string;
};

/** A post, as written by its editors. */
export type PostMessage = ContentRecord & {
  readonly id?: string;
  readonly title?: string;
  readonly tags?: readonly unknown[];
  readonly customids?: readonly { slug: string }[];
  readonly content?: ContentRecord;
};
