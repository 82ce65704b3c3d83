import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';

const SIDES = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};

/** Sets a style's layout values on a Yoga node. Undefined values have React Native's defaults, not those of CSS. */
export function applyStyle(node: Node, style: Record<string, unknown>): void {
  const read = (name: string) => {
    const value = style[name];
    return typeof value === 'number' ? value : undefined;
  };
  const readLength = (name: string) => {
    const value = style[name];
    return /^-?[\d.]+%$/.test(String(value)) ? (value as `${number}%`) : read(name);
  };
  /** Finds the engine's constant for a CSS keyword: SpaceBetween for `space-between`. */
  const choose = <Choice>(
    name: string,
    choices: Record<string, Choice | string>,
    defaultValue: Choice,
  ): Choice => {
    const word = String(style[name]).replace(/(?:^|-)\w/g, (start) => start.slice(-1).toUpperCase());
    return (choices[word] as Choice | undefined) ?? defaultValue;
  };

  node.setDisplay(choose('display', Display, Display.Flex));
  node.setPositionType(choose('position', PositionType, PositionType.Relative));
  const isScrolled = style.overflowX === 'auto' || style.overflowY === 'auto';
  node.setOverflow(isScrolled ? Overflow.Scroll : choose('overflow', Overflow, Overflow.Visible));

  node.setFlexDirection(choose('flexDirection', FlexDirection, FlexDirection.Column));
  node.setFlexWrap(choose('flexWrap', Wrap, Wrap.NoWrap));
  node.setJustifyContent(choose('justifyContent', Justify, Justify.FlexStart));
  node.setAlignContent(choose('alignContent', Align, Align.FlexStart));
  node.setAlignItems(choose('alignItems', Align, Align.Stretch));
  node.setAlignSelf(choose('alignSelf', Align, Align.Auto));

  node.setFlex(read('flex'));
  node.setFlexGrow(read('flexGrow'));
  node.setFlexShrink(read('flexShrink'));
  node.setFlexBasis(readLength('flexBasis'));

  node.setWidth(readLength('width'));
  node.setHeight(readLength('height'));
  node.setMinWidth(readLength('minWidth'));
  node.setMinHeight(readLength('minHeight'));
  node.setMaxWidth(readLength('maxWidth'));
  node.setMaxHeight(readLength('maxHeight'));
  node.setAspectRatio(read('aspectRatio'));

  for (const [side, edge] of Object.entries(SIDES)) {
    node.setMargin(edge, style[`margin${side}`] === 'auto' ? 'auto' : readLength(`margin${side}`));
    node.setPadding(edge, readLength(`padding${side}`));
    const border = read(`border${side}Width`);
    // Browsers render no line that is thinner than a point.
    node.setBorder(edge, border && Math.max(border, 1));
    node.setPosition(edge, readLength(side ? side.toLowerCase() : 'inset'));
  }
  node.setGap(Gutter.All, readLength('gap'));
  node.setGap(Gutter.Column, readLength('columnGap'));
  node.setGap(Gutter.Row, readLength('rowGap'));
}
