import {
  boolean,
  type Fields,
  fieldsOf,
  number,
  type ReadFields,
  type RecordReader,
  text,
} from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';
import type { FunctionComponent, ReactNode } from 'react';
import type { Animated } from 'react-native';
import type { EngagementContextValue, VideoLink } from '../render/contexts';
import { role, textBoxStyle } from './fields';
import { type PlaceOptions, withPlace } from './layout/withPlace';

/** The fields of every block: its ids, its style, its label, and what the blocks around it say of its place. */
const commonFields = {
  id: text,
  cid: text,
  feedType: text,
  containerStyle: textBoxStyle,
  /** For blocks with a fixed place in another: whether they are rendered there. */
  enabled: boolean,
  accessibilityLabel: text,
  accessibilityRole: role,
  /** The place in a list, from 0. */
  index: number,
  /** The padding of the post around the block. */
  bgPadding: boxStyle,
  /** The style of the card around the block, whose insets make it narrower. */
  cardContainerStyle: textBoxStyle,
  /** The width that is left for the block. By default it is that of the window. */
  parentWidth: number,
  fromComponentRow: boolean,
  /** True on a slide that is pressed as a whole: a button in it then takes no press. */
  isReel: boolean,
  /** In a carousel: every image takes the ratio of the first. */
  fixedRatio: boolean,
};

/** The parts of the app that a renderer, or the block around a block, hands to it. */
type GivenParts = Pick<
  EngagementContextValue,
  'api' | 'handleAttributeChange' | 'plausibleService' | 'userPreferencesService'
> & {
  children?: ReactNode;
  /** Plays a video over everything. Given by a carousel that plays videos itself. */
  openModal?: (video: VideoLink) => void;
  /** Closes the story around the block. */
  onBack?: () => void;
  /** How much is seen of the number and title over a full-screen card, from 0 to 1. They fade as its story opens. */
  AnimatedPageCounter?: Animated.Value;
  AnimatedNavTitle?: Animated.Value;
  setScrollEnabled?: (isEnabled: boolean) => void;
};

/** The props that every block may get besides its own fields. */
export type GivenProps = ReadFields<typeof commonFields> & GivenParts;

type Written<F extends Fields> = ReadFields<F & typeof commonFields>;

/**
 * Makes a kind of block out of its fields and the component that renders it. Editors write what they like, and Android
 * closes the app over a value of the wrong type: a field reaches the component only by its reader. `read` reads a whole
 * block, also for a block that holds one under a name of its own.
 */
export const defineBlock = <F extends Fields>(
  fields: F,
  Component: FunctionComponent<Written<F> & GivenParts>,
  place?: PlaceOptions,
): FunctionComponent<Written<F> & GivenParts> & {
  read: RecordReader<F & typeof commonFields>;
} => Object.assign(withPlace(Component, place), { read: fieldsOf({ ...commonFields, ...fields }) });
