import { color, types } from '@framework/ui-kit/style/palette';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { style as sheet } from './styles';

type Props = {
  name: string;
  /** Those without text are left out. */
  lines: readonly (string | undefined)[];
  textStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** Read out in one go. */
export const StoreDetails = ({ lines, name, textStyle, titleStyle }: Props) => (
  <View accessible style={sheet.storeDetailContainer}>
    <Text style={[sheet.locationName, titleStyle]}>{name}</Text>
    {lines.filter(Boolean).map((line) => (
      <Text key={line} style={[LINE, textStyle]}>
        {line}
      </Text>
    ))}
  </View>
);

const LINE = { ...types.small, color: color.gray };
