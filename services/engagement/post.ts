import type { BilingualText } from './bilingual';

export type Block = { private_type: string; [field: string]: unknown };

/** The allowed values by the name of a shopper's attribute. */
export type Conditions = Readonly<Record<string, readonly string[]>>;

/** A post as an editor writes it. */
export type Post = {
  id: string;
  /** The name in the post's links, if that is not its id. */
  slug?: string;
  title: BilingualText;
  /** Tags for the feeds in which the post appears, and for its subjects. */
  tags: readonly string[];
  /** Shoppers see the post if they meet all conditions in `only`, and not all of those in `unless`. */
  only?: Conditions;
  unless?: Conditions;
  /** Puts the post first or last in its feed. */
  pin?: 'top' | 'bottom';
  content: Block;
};
