import {
  type Fields,
  fieldsOf,
  type ReadFields,
  type RecordReader,
  readBoolean,
  readEntries,
  readNumber,
  readText,
} from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import type { FunctionComponent, ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { VideoLink } from '../render/contexts';
import { getInnerHeight, toPoints } from '../render/insets';
import { FULL_WIDTH, growFromText, isInRow, type LayoutProps, MAX_PARENT_WIDTH } from '../render/placement';
import { role, textBoxStyle } from './fields';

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

/** Returns the props of a block that screen readers treat as a single element if it has a label or a role. */
export const getLabelProps = ({ accessibilityLabel, accessibilityRole }: CommonBlockProps) => ({
  accessible: Boolean(accessibilityLabel || accessibilityRole),
  'aria-label': accessibilityLabel,
  role: accessibilityRole,
});

type BlockFields<F extends Fields> = ReadFields<F & typeof commonFields>;

/**
 * Creates a block type from its fields and the component that renders it. Editors may enter anything, and a value of
 * the wrong type crashes the app on Android, so each field passes through its reader first. `read` parses a whole
 * block, also one nested in a field of another block. Components are passed in `memo`, by which React Compiler finds them.
 * In such a component, React 19.2 never updates the functions of `useEffectEvent`: they read the props and state of the
 * first render.
 */
export const defineBlock = <F extends Fields>(
  fields: F,
  Component: FunctionComponent<BlockFields<F> & InheritedProps>,
  layoutOptions?: LayoutOptions,
): FunctionComponent<BlockFields<F> & InheritedProps> & {
  read: RecordReader<F & typeof commonFields>;
} => Object.assign(withLayout(Component, layoutOptions), { read: fieldsOf({ ...commonFields, ...fields }) });

type LayoutOptions = {
  /** The block may be as high as a page if it is not nested. */
  canFillPage: boolean;
};

/**
 * Returns whether a style property positions the block in its parent. Margins do if they are "auto", or if the block's
 * own width leaves space for them.
 */
const isLayoutProperty = (name: string, value: unknown, width: unknown) =>
  /^(?:alignSelf|(?:m\w+W|w)idth|zIndex)$/.test(name) ||
  (name.startsWith('margin') && (typeof value === 'string' || (width !== undefined && width !== '100%')));

/** Returns whether a block has its own position in its parent, by its alignment or by an auto margin. */
const isAligned = ({ alignSelf, ...style }: ViewStyle = {}) =>
  Boolean(alignSelf) ||
  Object.entries(style).some(
    ([name, value]) => value === 'auto' && /^margin(?!Top|Bottom|Vertical)/.test(name),
  );

/**
 * Applies the layout properties of a block's `containerStyle` to a wrapper. Without a fixed width, the block leaves
 * space for its margins. In a row, blocks share the space by their own rules.
 */
const withLayout = <P extends object>(Block: FunctionComponent<P>, options?: LayoutOptions) =>
  function BlockLayout(props: P & LayoutProps) {
    const { cardContainerStyle, containerStyle } = props;
    const isPositioned = isAligned(containerStyle);
    const fillsPage = options?.canFillPage && !cardContainerStyle && !isPositioned;
    if (!containerStyle || fillsPage) return <Block {...props} />;
    const parentHeight = getInnerHeight(cardContainerStyle);
    const style: ViewStyle = readEntries(containerStyle, (name, value) =>
      /^(?:minH|h)eight$/.test(name) ? toPoints(value, parentHeight) : value,
    );
    const { flex, flexBasis, flexGrow = flex, flexShrink, position, ...remainingStyle } = style;
    if (isInRow(props) || position) return <Block {...props} containerStyle={style} />;
    // Only a card has a minimum height to distribute: in other boxes, each block has its own wrapper.
    const isStretched = !isPositioned && !cardContainerStyle?.alignSelf;
    if (flexGrow && cardContainerStyle?.minHeight && isStretched)
      return <Block {...props} containerStyle={growFromText(style)} />;
    // Elsewhere, the remaining space stays free: on phones, a growing block would cover what is below the box.
    const leavesSpaceBelow = flexGrow && !cardContainerStyle?.justifyContent;
    const { width } = remainingStyle;
    const layoutStyle = readEntries(remainingStyle, (name, value) =>
      isLayoutProperty(name, value, width) ? value : undefined,
    );
    const blockStyle = readEntries(remainingStyle, (name, value) =>
      isLayoutProperty(name, value, width) ? undefined : value,
    );
    const wrappedBlock = (
      <View style={[MAX_PARENT_WIDTH, { marginBottom: leavesSpaceBelow ? 'auto' : undefined }, layoutStyle]}>
        <Block
          {...props}
          containerStyle={
            isPositioned && width === undefined ? { ...blockStyle, alignSelf: 'stretch' } : blockStyle
          }
        />
      </View>
    );
    // A parent with `alignItems: 'flex-start'` may be only as wide as its content, which leaves no space to align in.
    const needsWidth = isPositioned && cardContainerStyle?.alignItems === 'flex-start';
    return needsWidth ? <View style={FULL_WIDTH}>{wrappedBlock}</View> : wrappedBlock;
  };
