import { keepSplash } from '@platform/device/splash';

// Keeps the splash image until `AppNavigation` has rendered the first screen.
keepSplash();
