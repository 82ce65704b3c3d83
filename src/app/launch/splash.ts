import { endSplash, keepSplash } from '@platform/splash';

/** An app that could not start shows what it has to say for itself. */
const LONGEST_MS = 8000;

// Goes once the first screen is drawn (`AppNavigation`).
keepSplash();
setTimeout(endSplash, LONGEST_MS);
