import { markInstalled } from './setup.mjs';

/** Runs after each installation of packages, also after a manual one, so that the commands don't install them again. */
markInstalled();
