import { keepSplash } from '@platform/device/splash';

// Keeps the splash picture until `AppNavigation` has drawn the first screen.
keepSplash();
