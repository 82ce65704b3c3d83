import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Text } from '../kit';
import { palette } from '../kit/theme';
import { useEnvSwitcher } from './envSwitcherState';

export function EnvSwitcherList({ environments }: { environments: string[] }) {
  const [selected, select] = useEnvSwitcher();
  return (
    <View style={styles.list}>
      <Text type="titleSm" style={styles.title}>
        Environments
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.names}>
        {environments.map((name) => (
          <Button
            key={name}
            size="small"
            type={name === selected ? 'primary' : 'secondary'}
            onPress={() => select(name)}
          >
            {name}
          </Button>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, paddingVertical: 16, borderBottomWidth: 1, borderColor: palette.neutralBorder },
  title: { paddingHorizontal: 16 },
  names: { gap: 8, paddingHorizontal: 16 },
});
