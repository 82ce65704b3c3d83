import { envName, setEnv } from '@framework/env/env';
import { restartApp } from '@platform/device/restart';
import { StyleSheet } from 'react-native';
import { useDevMenu } from '../DevMenuContext';
import { Button } from '../kit';
import { useEnvSwitcher } from './envSwitcherState';

export function SetEnvironmentButton() {
  const { onEnvChange } = useDevMenu();
  const [selected] = useEnvSwitcher();
  const switchEnvironment = async () => {
    await onEnvChange?.(selected);
    // The native module stores the name synchronously, so the restart doesn't have to wait for the promise.
    setEnv(selected).catch(console.error);
    restartApp();
  };
  const isCurrent = selected === envName;
  return (
    <Button
      type={isCurrent ? 'primaryDisabled' : 'primary'}
      disabled={isCurrent}
      style={styles.button}
      onPress={() => switchEnvironment().catch(console.error)}
    >
      {isCurrent ? 'Current Environment' : 'Set Environment'}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
