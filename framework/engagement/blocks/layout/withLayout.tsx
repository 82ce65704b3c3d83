import { getInnerHeight, toPoints } from '@framework/engagement/render/insets';
import { FULL_WIDTH, growFromText, MAX_PARENT_WIDTH } from '@framework/engagement/render/placement';
import { readEntries } from '@framework/guards/readers';
import type { FunctionComponent } from 'react';
import { View, type ViewStyle } from 'react-native';
import { isInRow, type LayoutProps } from './shrinking';

export type LayoutOptions = {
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
export const withLayout = <P extends object>(Block: FunctionComponent<P>, options?: LayoutOptions) =>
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
