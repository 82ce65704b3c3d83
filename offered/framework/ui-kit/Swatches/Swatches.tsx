import { Text } from '@platform/media/text';
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { MoreLess } from './MoreLess';
import { Swatch, type SwatchProps, type SwatchStyles } from './Swatch';
import { style as sharedStyles } from './styles';
import { useSelected } from './useSelected';

export type SwatchesProps = SwatchStyles & {
  /** An item's own props override those that the row passes to all items. */
  items: readonly SwatchProps[];
  /** Selects the first item with this value. */
  defaultValue?: string;
  disabled?: boolean;
  /** If there are more swatches, only this many are shown until the row is expanded. */
  maxSwatches?: number;
  /** Shows the selected value above the row. */
  label?: boolean;
  title?: string;
  renderLabel?: (selected: { value: string; name: string }) => ReactNode;
  labelContainerStyle?: StyleProp<ViewStyle>;
  labelTitleStyle?: StyleProp<TextStyle>;
  labelValueStyle?: StyleProp<TextStyle>;
  renderSwatch?: SwatchProps['render'];
  renderMoreLess?: (isExpanded: boolean) => ReactNode;
  /** Called instead of expanding or collapsing the row. */
  onClickPlus?: () => void;
  moreLessStyle?: StyleProp<ViewStyle>;
  /** Puts the expand button below the row instead of at its end. */
  separateMoreButton?: boolean;
  showingMoreStyle?: StyleProp<ViewStyle>;
  showingLessStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  onChangeSwatch?: (value: string) => void;
  onColorPress?: (swatch: SwatchProps) => void;
};

function warnAboutDeprecatedProps(items: readonly SwatchProps[]) {
  for (const field of ['color', 'image'] as const)
    if (items.some((item) => item[field]))
      console.error(`Swatch "${field}" is deprecated. Please use "swatch" instead.`);
}

/** The row's CSS class, for the style sheet of a surrounding web page. */
const getRowClass = (isExpanded: boolean): object => ({
  $$css: true,
  swatches: `swatch-scroll ${isExpanded ? 'showing-more' : 'showing-less'}`,
});

/** Calls a listener. An error in it is logged and does not stop the other listeners. */
function callListener(listener: () => void) {
  try {
    listener();
  } catch (error) {
    console.error(error);
  }
}

/** The values of a product option, one of which is selected. */
export function Swatches({
  defaultValue,
  disabled = false,
  items,
  label = false,
  labelContainerStyle,
  labelTitleStyle,
  labelValueStyle,
  maxSwatches = 0,
  moreLessStyle,
  onChangeSwatch,
  onClickPlus,
  onColorPress,
  renderLabel,
  renderMoreLess,
  renderSwatch,
  separateMoreButton = false,
  showingLessStyle,
  showingMoreStyle,
  style,
  title = 'Selected',
  ...swatchStyles
}: SwatchesProps) {
  const { select, selected } = useSelected(items, defaultValue);
  const [shouldShowMoreLess] = useState(maxSwatches !== 0 && maxSwatches < items.length);
  const [showMore, setShowMore] = useState(false);
  const [firstItems] = useState(items);
  useEffect(() => warnAboutDeprecatedProps(firstItems), [firstItems]);

  const handleSelect = (swatch: SwatchProps) => {
    select(swatch);
    callListener(() => onColorPress?.(swatch));
    callListener(() => onChangeSwatch?.(swatch.value ?? ''));
  };
  const renderSelectedLabel = () => {
    const { name, value } = selected;
    if (renderLabel) return renderLabel({ name, value });
    return (
      <View style={[styles.label, sharedStyles.labelContainer, labelContainerStyle]}>
        <Text style={[sharedStyles.labelTitle, labelTitleStyle]}>{`${title}: `}</Text>
        <Text style={labelValueStyle}>{name}</Text>
      </View>
    );
  };
  const moreLess = shouldShowMoreLess && (
    <MoreLess
      isExpanded={showMore}
      onPress={onClickPlus ?? (() => setShowMore(!showMore))}
      render={renderMoreLess}
      style={moreLessStyle}
      textStyle={swatchStyles.textStyle}
    />
  );
  const isCollapsed = shouldShowMoreLess && !showMore && maxSwatches > 0;
  return (
    <View>
      {label && renderSelectedLabel()}
      <View
        style={[
          getRowClass(showMore),
          sharedStyles.container,
          showMore ? showingMoreStyle : showingLessStyle,
          style,
        ]}
      >
        {(isCollapsed ? items.slice(0, maxSwatches) : items).map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: swatches are identified by their position.
          <View key={index} style={styles.cell}>
            <Swatch
              {...swatchStyles}
              index={index}
              onSelect={handleSelect}
              render={renderSwatch}
              selected={index === selected.index}
              {...item}
              disabled={item.disabled ?? (disabled || item.available === false)}
            />
          </View>
        ))}
        {!separateMoreButton && moreLess}
      </View>
      {separateMoreButton && <View style={styles.below}>{moreLess}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Limits the press area to the button instead of the whole line. */
  below: { flexDirection: 'row' },
  /** Aligns Japanese and Latin letters on one baseline, and lets a long value wrap. */
  label: { alignItems: 'baseline', flexWrap: 'wrap' },
  /** A long text wraps. */
  cell: { maxWidth: '100%' },
});
