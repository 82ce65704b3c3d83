import {
  type Fields,
  fieldsOf,
  type ReadFields,
  type RecordReader,
  readBoolean,
  readNumber,
  readText,
} from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import type { FunctionComponent, ReactNode } from 'react';
import type { VideoLink } from '../render/contexts';
import { role, textBoxStyle } from './fields';
import { type LayoutOptions, withLayout } from './layout/withLayout';

/** The fields of every block: its ids, style, and label, and layout information from the enclosing blocks. */
const commonFields = {
  id: readText,
  /** The component id, which editors may set. */
  cid: readText,
  /** How the enclosing feed shows its posts, for analytics: "stacked-feed" or "scrollable-feed". */
  feedType: readText,
  containerStyle: textBoxStyle,
  /** For blocks with a fixed position in another: whether they are rendered. */
  enabled: readBoolean,
  accessibilityLabel: readText,
  accessibilityRole: role,
  /** The index in a list. */
  index: readNumber,
  /** The padding of the enclosing post. */
  bgPadding: readBoxStyle,
  /** The style of the enclosing card, whose insets reduce the available width. */
  cardContainerStyle: textBoxStyle,
  /** The width available to the block. Defaults to the window's width. */
  parentWidth: readNumber,
  /** Whether something else is beside the block, as in a `ComponentRow`. */
  fromComponentRow: readBoolean,
  /** True on a slide that is pressed as a whole, which disables the buttons in it. */
  isReel: readBoolean,
  /** In a carousel: every image takes the aspect ratio of the first. */
  fixedRatio: readBoolean,
};

/** What the post or an enclosing block passes to the block. */
type InheritedProps = {
  children?: ReactNode;
  /** Whether presses are reported as clicks. Most blocks don't pass this on to the blocks that they consist of. */
  reportsClicks?: boolean;
  /** Plays a video in a modal. Passed by a carousel that plays videos itself. */
  openModal?: (video: VideoLink) => void;
};

/** The props that every block may receive besides its own fields. */
export type CommonBlockProps = ReadFields<typeof commonFields> & InheritedProps;

type BlockFields<F extends Fields> = ReadFields<F & typeof commonFields>;

/**
 * Creates a block type from its fields and the component that renders it. Editors may enter anything, and a value of
 * the wrong type crashes the app on Android, so each field passes through its reader first. `read` parses a whole
 * block, also one nested in a field of another block. Components are passed in `memo`, by which React Compiler finds them.
 */
export const defineBlock = <F extends Fields>(
  fields: F,
  Component: FunctionComponent<BlockFields<F> & InheritedProps>,
  layoutOptions?: LayoutOptions,
): FunctionComponent<BlockFields<F> & InheritedProps> & {
  read: RecordReader<F & typeof commonFields>;
} => Object.assign(withLayout(Component, layoutOptions), { read: fieldsOf({ ...commonFields, ...fields }) });
