import { markInstalled } from './setup.mjs';

/** Runs after each installation of packages, also after one by hand, so that the commands don't install them again. */
markInstalled();
