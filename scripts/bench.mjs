import { ensureDependencies } from './setup.mjs';

/** `npm run bench`: how fast the app is. */

ensureDependencies();
const { benchColdStart } = await import('./bench/coldStart.mjs');
await benchColdStart();
const { benchProductRecords } = await import('./bench/productRecords.mjs');
await benchProductRecords();
