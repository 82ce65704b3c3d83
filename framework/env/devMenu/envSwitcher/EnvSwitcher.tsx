import { envs } from '@framework/env/env';
import { StyleSheet, View } from 'react-native';
import { EnvSwitcherContentPreview } from './EnvSwitcherContentPreview';
import { EnvSwitcherList } from './EnvSwitcherList';
import { EnvSwitcherProvider } from './envSwitcherState';
import { SetEnvironmentButton } from './SetEnvironmentButton';

export default function EnvSwitcher() {
  return (
    <EnvSwitcherProvider>
      <EnvSwitcherList environments={Object.keys(envs)} />
      <View style={styles.preview}>
        <EnvSwitcherContentPreview />
        <SetEnvironmentButton />
      </View>
    </EnvSwitcherProvider>
  );
}

const styles = StyleSheet.create({ preview: { flex: 1, gap: 16, padding: 16 } });
