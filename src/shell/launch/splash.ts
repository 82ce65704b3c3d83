import { keepSplashVisible } from '@platform/device/splash';

// Shows the splash image until `AppNavigation` has rendered the first screen.
keepSplashVisible();
