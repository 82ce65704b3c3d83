import { Text } from '@platform/media/text';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { SwatchArea } from './SwatchArea';
import { style as sharedStyles } from './styles';

/** A style for every swatch, with additions for selected and disabled ones. */
type StylesByState<Name extends string, Style> = {
  [Key in Name | `${'selected' | 'disabled'}${Capitalize<Name>}`]?: StyleProp<Style>;
};

export type SwatchStyles = StylesByState<
  'colorContainerStyle' | 'colorStyle' | 'imageContainerStyle' | 'textContainerStyle',
  ViewStyle
> &
  StylesByState<'imageStyle', ImageStyle> &
  StylesByState<'textStyle', TextStyle>;

export type SwatchProps = SwatchStyles & {
  /** Reported when the swatch is selected. Shown as text if the swatch has no name, color, or image. */
  value?: string;
  name?: string;
  /** A color or an image. */
  swatch?: string | ImageSourcePropType;
  /** Older names for `swatch`. They take precedence over it. */
  color?: string;
  image?: ImageSourcePropType;
  available?: boolean;
  disabled?: boolean;
  index?: number;
  selected?: boolean;
  onSelect?: (swatch: SwatchProps) => void;
  /** Replaces everything that the swatch renders. */
  render?: (swatch: SwatchProps) => ReactNode;
};

/** Returns whether a color or image can be shown. An image needs a URL. */
const isRenderable = (colorOrImage?: string | ImageSourcePropType): boolean =>
  typeof colorOrImage === 'object'
    ? [colorOrImage].flat().some((source) => source?.uri)
    : Boolean(colorOrImage);

/** One value of a product option: a colored dot, an image, or a text in a frame. */
export function Swatch(props: SwatchProps) {
  const { color, disabled, image, name, render, selected, swatch, value } = props;
  if (render) return render(props);

  const source = [color, image, swatch].find(isRenderable);
  if (typeof source === 'string')
    return (
      <SwatchArea
        hitSlop={sharedStyles.colorContainerItem.margin}
        style={[
          sharedStyles.colorContainerItem,
          props.colorContainerStyle,
          selected && [sharedStyles.selectedColorContainerItem, props.selectedColorContainerStyle],
          disabled && props.disabledColorContainerStyle,
        ]}
        swatch={props}
      >
        <View
          style={[
            styles.outline,
            sharedStyles.colorItem,
            props.colorStyle,
            selected && props.selectedColorStyle,
            disabled && props.disabledColorStyle,
            { backgroundColor: source },
          ]}
        />
      </SwatchArea>
    );

  if (source)
    return (
      <SwatchArea
        hitSlop={sharedStyles.imageContainerItem.margin}
        style={[
          sharedStyles.imageContainerItem,
          props.imageContainerStyle,
          selected && [sharedStyles.selectedImageContainerItem, props.selectedImageContainerStyle],
          disabled && props.disabledImageContainerStyle,
        ]}
        swatch={props}
      >
        <Image
          source={source}
          style={[
            sharedStyles.imageItem,
            selected && sharedStyles.selectedImageItem,
            props.imageStyle,
            selected && props.selectedImageStyle,
            disabled && props.disabledImageStyle,
          ]}
        />
      </SwatchArea>
    );

  return value ? (
    <SwatchArea
      hitSlop={sharedStyles.textContainerItem.margin}
      style={[
        sharedStyles.textContainerItem,
        props.textContainerStyle,
        selected && [sharedStyles.selectedTextContainerItem, props.selectedTextContainerStyle],
        disabled && props.disabledTextContainerStyle,
      ]}
      swatch={props}
    >
      <Text
        style={[
          sharedStyles.textItem,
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
  /** The thin edge makes a white swatch visible on a white background. */
  outline: { borderColor: '#88888866', borderWidth: StyleSheet.hairlineWidth },
});
