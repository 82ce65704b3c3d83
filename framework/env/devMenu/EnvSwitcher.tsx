import { envName, envs, setEnv } from '@framework/env/env';
import { restartApp } from '@platform/device/restart';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, CodeBlock, palette, Text } from './kit';
import { maskSecret } from './mask';

/** Shows the settings of each environment, and restarts the app in the selected one. */
export default function EnvSwitcher() {
  const [selected, select] = useState(envName);
  const isCurrent = selected === envName;
  const switchEnvironment = () => {
    // The name is stored synchronously, so the restart doesn't have to wait for the promise.
    setEnv(selected).catch(console.error);
    restartApp();
  };
  return (
    <>
      <View style={styles.list}>
        <Text type="titleSm" style={styles.title}>
          Environments
        </Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.names}>
          {Object.keys(envs).map((name) => (
            <Button
              key={name}
              label={name}
              size="small"
              type={name === selected ? 'primary' : 'secondary'}
              onPress={() => select(name)}
            />
          ))}
        </ScrollView>
      </View>
      <View style={styles.preview}>
        <CodeBlock>{JSON.stringify(envs[selected], maskSecret, 2) ?? ''}</CodeBlock>
        <Button
          label={isCurrent ? 'Current Environment' : 'Set Environment'}
          type={isCurrent ? 'primaryDisabled' : 'primary'}
          disabled={isCurrent}
          style={styles.button}
          onPress={switchEnvironment}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, paddingVertical: 16, borderBottomWidth: 1, borderColor: palette.neutralBorder },
  title: { paddingHorizontal: 16 },
  names: { gap: 8, paddingHorizontal: 16 },
  preview: { flex: 1, gap: 16, padding: 16 },
  button: { alignSelf: 'center' },
});
