import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const arrows = {
  rightArrow: { width: 8, height: 13, path: 'M1.5 1.5L6.5 6.5L1.5 11.5' },
  rightBlockArrow: { width: 8, height: 16, path: 'M1.5 2.5L6.5 8L1.5 13.5' },
  rightCategoryArrow: { width: 9, height: 16, path: 'M1.5 1.5L7.5 8L1.5 14.5' },
} as const;

type Props = {
  /** A key of `arrows`; any other value renders nothing. */
  type?: string;
  style?: StyleProp<ImageStyle>;
};

const isArrow = (type: string): type is keyof typeof arrows => Object.hasOwn(arrows, type);

/** The arrow after the text of a link or button. */
export function ArrowIcon({ style, type = '' }: Props) {
  if (!isArrow(type)) return null;
  const { height, path, width } = arrows[type];
  const { tintColor = '#000', ...rest } = StyleSheet.flatten(style) ?? {};
  return (
    <View aria-hidden style={[styles.arrow, { height, width }, rest]}>
      <Svg height="100%" viewBox={`0 0 ${width} ${height}`} width="100%">
        <Path
          d={path}
          fill="none"
          stroke={tintColor}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={type === 'rightBlockArrow' ? 2 : 1.5}
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ arrow: { marginLeft: 10 } });
