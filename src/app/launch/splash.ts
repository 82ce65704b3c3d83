import { keepSplash } from '@platform/splash';

// Keeps the splash picture until `AppNavigation` has drawn the first screen.
keepSplash();
