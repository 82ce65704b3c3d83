import type { Words } from './words';

export type Block = { private_type: string; [field: string]: unknown };

/** Which values an attribute of the shopper may have. */
export type Conditions = Readonly<Record<string, readonly string[]>>;

/** What an editor makes. */
export type Post = {
  id: string;
  title: Words;
  /** Where it is shown, and what it is about. */
  tags: readonly string[];
  /** Only shoppers of whom all of it is true see it, and nobody of whom any of "unless" is. */
  only?: Conditions;
  unless?: Conditions;
  /** First or last in its feed, whatever the order of the others. */
  pin?: 'top' | 'bottom';
  content: Block;
};
