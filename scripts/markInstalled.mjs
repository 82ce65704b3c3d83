import { markInstalled } from './setup.mjs';

/** Runs after each installation, also one by hand: the commands need not install again. */
markInstalled();
