import { ensureDependencies, run, SMOKE_TEST_URL } from './setup.mjs';

/*
 * `npm run shoppers` simulates random shoppers on a bad network, and checks that the app's messages are true. SESSIONS
 * is their number. The same SEED repeats the same sessions.
 */

ensureDependencies();

const [seed, sessions] = SMOKE_TEST_URL ? ['1', '1'] : [String(Date.now() % 1_000_000), '300'];
const { SEED = seed, SESSIONS = sessions } = process.env;
console.log(`${SESSIONS} sessions from seed ${SEED}`);
const { code } = await run('jest', ['--selectProjects', 'logic', '--testPathPattern', 'tests/shoppers'], {
  env: { SEED, SESSIONS },
});
process.exitCode = code;
