// Loaded first, so that it also observes the shopper's first tap.
import '@platform/controls/pressGuard';
// Subscribes to the feed's events, and stores the shopper's attributes for it.
import '@/screens/discover/feed-config/feed';
import { runRegisteredApp } from '@platform/device/host';
import { keepSplashVisible } from '@platform/device/splash';
import { limitToPhoneWidth } from '@platform/layout/column';
import { AppRegistry } from 'react-native';
import { logError } from '@/core/logging/console';
import { App } from '@/shell/App';
import { launchApp } from './launchApp';
import { prefetchFirstScreen } from './prefetchFirstScreen';

/** The component name that the native Android project expects. */
const NAME = 'main';

// Shows the splash image until `AppNavigation` has rendered the first screen.
keepSplashVisible();
// Both run in the background. A failure must not affect the first screen.
prefetchFirstScreen().catch(logError);
launchApp().catch(logError);
AppRegistry.registerComponent(NAME, () => App);
limitToPhoneWidth();
runRegisteredApp(NAME);
