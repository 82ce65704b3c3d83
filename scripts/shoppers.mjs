import { ensureDependencies, run } from './setup.mjs';

/**
 * `npm run shoppers`: random shoppers on a bad network, who must always be told the truth. SESSIONS says how many, SEED
 * which; the same seed plays the same sessions again.
 */

ensureDependencies();

const { SEED = String(Date.now() % 1_000_000), SESSIONS = '300' } = process.env;
console.log(`${SESSIONS} sessions from seed ${SEED}`);
const { code } = await run('jest', ['--selectProjects', 'logic', '--testPathPattern', 'tests/shoppers'], {
  env: { SEED, SESSIONS },
});
process.exitCode = code;
