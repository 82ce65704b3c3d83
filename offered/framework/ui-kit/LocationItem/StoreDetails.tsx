import { color, types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { style as styles } from './styles';

type Props = {
  name: string;
  /** Empty lines are omitted. */
  lines: readonly (string | undefined)[];
  textStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** A store's name and details. Screen readers treat them as one element. */
export const StoreDetails = ({ lines, name, textStyle, titleStyle }: Props) => (
  <View accessible style={styles.storeDetailContainer}>
    <Text style={[styles.locationName, titleStyle]}>{name}</Text>
    {lines.filter(Boolean).map((line) => (
      <Text key={line} style={[LINE, textStyle]}>
        {line}
      </Text>
    ))}
  </View>
);

const LINE = { ...types.small, color: color.gray };
