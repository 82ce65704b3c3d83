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

/** The story that a post opens: blocks, and how they are presented. */
export type Story = ContentRecord & {
  readonly private_type?: string;
  readonly private_blocks?: readonly EngagementBlock[];
  /** The id of the story's post, or of a card in the post. */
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

/** A feed: 1 is the list of posts, 2 the magazine. Its tags select the posts. */
export type Feed = { messageTypeId: number; tags?: string | readonly string[] };

/** A post, as written by its editors. */
export type PostMessage = ContentRecord & {
  readonly id?: string;
  readonly title?: string;
  readonly tags?: readonly string[];
  readonly customids?: readonly { slug: string }[];
  readonly content?: ContentRecord;
};
