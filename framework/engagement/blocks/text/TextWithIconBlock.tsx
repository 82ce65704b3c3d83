import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IconPicture, type IconRecord } from './IconPicture';
import { TextBlock, type TextRecord } from './TextBlock';

type Props = {
  contents?: { Image?: IconRecord; Title?: TextRecord; Subtitle?: TextRecord };
  containerStyle?: StyleProp<ViewStyle>;
};

/** A title and a line under it, beside a small picture. */
export const TextWithIconBlock = ({ containerStyle, contents = {} }: Props) => (
  <View style={[styles.row, containerStyle]}>
    {contents.Image && <IconPicture icon={contents.Image} />}
    <View style={styles.texts}>
      <TextBlock {...contents.Title} />
      <TextBlock {...contents.Subtitle} />
    </View>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, texts: { flex: 1 } });
