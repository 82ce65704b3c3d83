import { ensureDependencies, run, TRIED_APP } from './setup.mjs';

/**
 * `npm run shoppers` plays random shoppers on a bad network, and checks that the app tells them the truth. SESSIONS is
 * their number. The same SEED plays the same sessions again.
 */

ensureDependencies();

const [seed, sessions] = TRIED_APP ? ['1', '1'] : [String(Date.now() % 1_000_000), '300'];
const { SEED = seed, SESSIONS = sessions } = process.env;
console.log(`${SESSIONS} sessions from seed ${SEED}`);
const { code } = await run('jest', ['--selectProjects', 'logic', '--testPathPattern', 'tests/shoppers'], {
  env: { SEED, SESSIONS },
});
process.exitCode = code;
