import { palette as kitPalette } from '@framework/ui-kit/style/palette';
import { darken } from '@framework/ui-kit/style/shade';
import { border } from '@offered/framework/ui-kit/border';
import { Loading } from '@offered/framework/ui-kit/Loading/Loading';
import { Text } from '@platform/media/text';
import { type ComponentType, type Ref, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableHighlight,
  type TouchableHighlightProps,
  View,
  type ViewStyle,
} from 'react-native';
import { style as styles, stylesSize, stylesTextSize } from './styles';

export type ButtonProps = Pick<
  TouchableHighlightProps,
  'accessibilityLabel' | 'accessibilityValue' | 'disabled' | 'hitSlop' | 'onLongPress' | 'onPress' | 'style'
> & {
  ref?: Ref<View>;
  title?: string;
  /** Alternative titles, selected by the index `selectedTitleState`. If that one is empty, `title` is shown. */
  dynamicTitleStates?: readonly (string | null | undefined)[];
  selectedTitleState?: number;
  /** The palette role that colors the button, such as "primary". */
  color?: string;
  /** Colors by role, each with an "on" color for the title. The button ignores later changes of the palette. */
  palette?: Record<string, string>;
  /** Renders an outline instead of a filled area. */
  light?: boolean;
  /** Renders only the title, like a link. */
  link?: boolean;
  full?: boolean;
  size?: keyof typeof stylesSize;
  /** Shows a spinner instead of the title. The button can still be pressed. */
  loading?: boolean;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  /** The color while pressed. Defaults to a darker shade of the role's color. */
  underlayColor?: string;
};

type Props = ButtonProps & { Spinner?: ComponentType };

function getColors({ color = 'primary', light, link }: ButtonProps, palette: Record<string, string>) {
  const roleColor = palette[color];
  const onRoleColor = palette[`on${color.charAt(0).toUpperCase()}${color.slice(1)}`];
  const outlined = { backgroundColor: 'transparent', borderColor: roleColor, borderWidth: border.width };
  if (light) return { roleColor, titleColor: roleColor, buttonStyle: outlined };
  if (link)
    return {
      roleColor,
      titleColor: roleColor,
      buttonStyle: { backgroundColor: 'transparent', borderWidth: 0 },
    };
  return { roleColor, titleColor: onRoleColor, buttonStyle: { backgroundColor: roleColor, borderWidth: 0 } };
}

/** The kit's button: filled, outlined, or text only. */
export function Button({ ref, Spinner = Loading, ...props }: Props) {
  const [palette] = useState<Record<string, string>>(props.palette ?? kitPalette);
  const { roleColor, titleColor, buttonStyle } = getColors(props, palette);
  const { dynamicTitleStates = [], selectedTitleState = -1, size = 'medium', title } = props;
  const titleState = dynamicTitleStates[selectedTitleState] || title;
  const hasHeight = StyleSheet.flatten(props.style)?.height !== undefined;
  const titleStyles = [styles.text, { color: titleColor }, stylesTextSize[size], props.titleStyle];
  return (
    <TouchableHighlight
      accessibilityLabel={props.accessibilityLabel ?? title}
      accessibilityRole="button"
      accessibilityValue={props.accessibilityValue}
      disabled={props.disabled}
      hitSlop={props.hitSlop}
      onLongPress={props.onLongPress}
      onPress={props.onPress}
      ref={ref}
      style={[
        styles.container,
        buttonStyle,
        !hasHeight && stylesSize[size],
        props.full && styles.full,
        props.style,
      ]}
      underlayColor={props.underlayColor ?? (roleColor && darken(roleColor, 15))}
    >
      <View style={styles.buttonInner}>
        {props.loading ? (
          <Spinner />
        ) : (
          <View style={[styles.buttonView, props.viewStyle]}>
            {props.icon && <Image source={props.icon} style={[styles.icon, props.iconStyle]} />}
            <Text style={titleStyles}>{titleState}</Text>
          </View>
        )}
      </View>
    </TouchableHighlight>
  );
}
