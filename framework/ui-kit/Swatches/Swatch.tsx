import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { SwatchArea } from './SwatchArea';
import { style as sheet } from './styles';

/** A style of every swatch, and what is laid over it in those that are selected or disabled. */
type InEachState<Name extends string, Style> = {
  [Key in Name | `${'selected' | 'disabled'}${Capitalize<Name>}`]?: StyleProp<Style>;
};

export type SwatchStyles = InEachState<
  'colorContainerStyle' | 'colorStyle' | 'imageContainerStyle' | 'textContainerStyle',
  ViewStyle
> &
  InEachState<'imageStyle', ImageStyle> &
  InEachState<'textStyle', TextStyle>;

export type SwatchProps = SwatchStyles & {
  /** What is told of the choice; shown where there is no name and nothing else to show. */
  value?: string;
  name?: string;
  /** A colour or a picture. */
  swatch?: string | ImageSourcePropType;
  /** Older forms of `swatch`, which win over it. */
  color?: string;
  image?: ImageSourcePropType;
  available?: boolean;
  disabled?: boolean;
  index?: number;
  selected?: boolean;
  onSelect?: (swatch: SwatchProps) => void;
  /** Draws it, in place of all below. */
  render?: (swatch: SwatchProps) => ReactNode;
};

/** A picture without an address shows nothing. */
const canBeShown = (look?: string | ImageSourcePropType): boolean =>
  typeof look === 'object' ? [look].flat().some((source) => source?.uri) : Boolean(look);

/** One choice: a dot of a colour, a picture, or a text in a frame. */
export function Swatch(props: SwatchProps) {
  const { color, disabled, image, name, render, selected, swatch, value } = props;
  if (render) return render(props);

  const look = [color, image, swatch].find(canBeShown);
  if (typeof look === 'string')
    return (
      <SwatchArea
        hitSlop={sheet.colorContainerItem.margin}
        style={[
          sheet.colorContainerItem,
          props.colorContainerStyle,
          selected && [sheet.selectedColorContainerItem, props.selectedColorContainerStyle],
          disabled && props.disabledColorContainerStyle,
        ]}
        swatch={props}
      >
        <View
          style={[
            styles.edge,
            sheet.colorItem,
            props.colorStyle,
            selected && props.selectedColorStyle,
            disabled && props.disabledColorStyle,
            { backgroundColor: look },
          ]}
        />
      </SwatchArea>
    );

  if (look)
    return (
      <SwatchArea
        hitSlop={sheet.imageContainerItem.margin}
        style={[
          sheet.imageContainerItem,
          props.imageContainerStyle,
          selected && [sheet.selectedImageContainerItem, props.selectedImageContainerStyle],
          disabled && props.disabledImageContainerStyle,
        ]}
        swatch={props}
      >
        <Image
          source={look}
          style={[
            sheet.imageItem,
            selected && sheet.selectedImageItem,
            props.imageStyle,
            selected && props.selectedImageStyle,
            disabled && props.disabledImageStyle,
          ]}
        />
      </SwatchArea>
    );

  return value ? (
    <SwatchArea
      hitSlop={sheet.textContainerItem.margin}
      style={[
        sheet.textContainerItem,
        props.textContainerStyle,
        selected && [sheet.selectedTextContainerItem, props.selectedTextContainerStyle],
        disabled && props.disabledTextContainerStyle,
      ]}
      swatch={props}
    >
      <Text
        style={[
          sheet.textItem,
          props.textStyle,
          selected && props.selectedTextStyle,
          disabled && props.disabledTextStyle,
        ]}
      >
        {name ?? value}
      </Text>
    </SwatchArea>
  ) : null;
}

const styles = StyleSheet.create({
  /** White can be seen on white. */
  edge: { borderColor: '#88888866', borderWidth: StyleSheet.hairlineWidth },
});
