import { Loading } from '@framework/ui-kit/Loading/Loading';
import { border, palette as kitPalette } from '@framework/ui-kit/style/palette';
import { darken } from '@framework/ui-kit/style/shade';
import { writeCapitals } from '@platform/capitals';
import { type ComponentType, type Ref, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  Text,
  type TextStyle,
  TouchableHighlight,
  type TouchableHighlightProps,
  View,
  type ViewStyle,
} from 'react-native';
import { style as sheet, stylesSize, stylesTextSize } from './styles';

export type ButtonProps = Pick<
  TouchableHighlightProps,
  'accessibilityLabel' | 'disabled' | 'hitSlop' | 'onLongPress' | 'onPress' | 'style'
> & {
  ref?: Ref<View>;
  title?: string;
  /** Other titles, of which `selectedTitleState` chooses by number; an empty one leaves `title`. */
  dynamicTitleStates?: readonly (string | null | undefined)[];
  selectedTitleState?: number;
  /** A role of the palette. */
  color?: string;
  /** Colours by role, each with its "on" partner. The button keeps the one that it is made with. */
  palette?: Record<string, string>;
  /** Outlined, not filled. */
  light?: boolean;
  /** Neither outlined nor filled. */
  link?: boolean;
  full?: boolean;
  size?: keyof typeof stylesSize;
  /** The spinner takes the place of the content; the button can still be pressed. */
  loading?: boolean;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  /** The role's colour, darkened, by default. */
  underlayColor?: string;
};

type Props = ButtonProps & { Spinner?: ComponentType };

function getColors({ color = 'primary', light, link }: ButtonProps, palette: Record<string, string>) {
  const role = palette[color];
  const onRole = palette[`on${color.charAt(0).toUpperCase()}${color.slice(1)}`];
  const outlined = { backgroundColor: 'transparent', borderColor: role, borderWidth: border.width };
  if (light) return { role, title: role, area: outlined };
  if (link) return { role, title: role, area: { backgroundColor: 'transparent', borderWidth: 0 } };
  return { role, title: onRole, area: { backgroundColor: role, borderWidth: 0 } };
}

/** Filled, outlined or bare, in a colour of its palette. */
export function Button({ ref, Spinner = Loading, ...props }: Props) {
  const [palette] = useState<Record<string, string>>(props.palette ?? kitPalette);
  const { role, title: titleColor, area } = getColors(props, palette);
  const { dynamicTitleStates = [], selectedTitleState = -1, size = 'medium', title } = props;
  const titleState = dynamicTitleStates[selectedTitleState] || title;
  const titleLook = [sheet.text, { color: titleColor }, stylesTextSize[size], props.titleStyle];
  return (
    <TouchableHighlight
      accessibilityLabel={props.accessibilityLabel ?? title}
      accessibilityRole="button"
      disabled={props.disabled}
      hitSlop={props.hitSlop}
      onLongPress={props.onLongPress}
      onPress={props.onPress}
      ref={ref}
      style={[sheet.container, area, stylesSize[size], props.full && sheet.full, props.style]}
      underlayColor={props.underlayColor ?? (role && darken(role, 15))}
    >
      <View style={sheet.buttonInner}>
        {props.loading ? (
          <Spinner />
        ) : (
          <View style={[sheet.buttonView, props.viewStyle]}>
            {props.icon && <Image source={props.icon} style={[sheet.icon, props.iconStyle]} />}
            <Text style={titleLook}>{writeCapitals(titleState, titleLook)}</Text>
          </View>
        )}
      </View>
    </TouchableHighlight>
  );
}
