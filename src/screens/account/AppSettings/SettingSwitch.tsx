import { StyleSheet, View } from 'react-native';
import { AssetSwitch } from '@/components/forms/FormSwitch';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';

type Props = {
  color?: string;
  info: string;
  title: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
};

export function SettingSwitch({ info, title, ...control }: Props) {
  return (
    <View>
      <Text accessibilityRole="header" type="georgia-md">
        {title}
      </Text>
      <View style={styles.row}>
        <AssetSwitch label={title} {...control} />
        <Text style={styles.info} type="proxima-regular-xs">
          {info}
        </Text>
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 14, marginBottom: 18, marginTop: 10 },
  info: { flex: 1 },
});
