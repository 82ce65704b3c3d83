import { keepSplash } from '@platform/splash';

// Goes once the first screen is drawn (`AppNavigation`).
keepSplash();
