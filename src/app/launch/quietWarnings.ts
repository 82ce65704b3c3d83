import { LogBox } from 'react-native';
import { logError } from '@/core/logging/console';

async function quietAnimations(): Promise<void> {
  const { configureReanimatedLogger } = await import('react-native-reanimated');
  configureReanimatedLogger({ strict: false });
}

// Hides known warnings of two libraries, so that developers notice the others.
LogBox.ignoreLogs(['TRenderEngineProvider: Support for defaultProps will be removed']);
if (__DEV__) quietAnimations().catch(logError);
