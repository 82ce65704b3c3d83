import { connectServices } from '@services/testing/connectServices';
import { type Network, openNetwork } from './network';
import { playSession } from './playSession';
import { contains, createRandom, describeSession, generateSession, type Session, simplify } from './session';

/**
 * Random shoppers on a bad network check that the app's messages are true. SESSIONS is their number, and SEED selects
 * them. The default ones do nearly everything, with nearly every kind of trouble.
 */
const SESSIONS = Number(process.env.SESSIONS ?? 3);
const SEED = Number(process.env.SEED ?? 47_031);
const HOUR_MS = 3_600_000;

const services = connectServices();
let network: Network;
beforeAll(async () => {
  network = await openNetwork(services.port);
});
afterAll(async () => {
  network.close();
});

/** The maximum delay of a timer. After a longer one, this process was too busy to even send its requests. */
const MAX_DELAY_MS = 100;

const startTimer = globalThis.setTimeout;

/** Makes long timeouts fifty times shorter, but none ends before a pending request. */
function startQuickTimer(run: (...args: unknown[]) => void, ms = 0, ...args: unknown[]): NodeJS.Timeout {
  if (ms < 1000) return startTimer(run, ms, ...args);
  const wait = ms / 50;
  let startedAt = performance.now();
  const timer = startTimer(() => {
    const isLate = performance.now() - startedAt > wait + MAX_DELAY_MS;
    if (!isLate && !network.isBusy()) return run(...args);
    startedAt = performance.now();
    timer.refresh();
  }, wait);
  return timer;
}
globalThis.setTimeout = Object.assign(startQuickTimer, startTimer);

/**
 * A press that fails without any trouble has to fail twice: on a busy machine, one of the shortened timeouts may end
 * too soon.
 */
async function findProblems(session: Session): Promise<string[]> {
  const problems = await playSession(session, services, network);
  const secondRun = problems.length ? await playSession(session, services, network) : [];
  return problems.filter(
    (problem) => !problem.endsWith('though all services work') || secondRun.includes(problem),
  );
}

async function shrink(session: Session, problem: string): Promise<Session> {
  for (const simpler of simplify(session)) {
    if ((await playSession(simpler, services, network)).includes(problem)) return shrink(simpler, problem);
  }
  return session;
}

type Fault = { problem: string; session: Session; count: number };

const describeFault = ({ count, problem, session }: Fault) =>
  `${count} × ${problem}\n      ${describeSession(session)}`;

test(
  'the app shows random shoppers only true messages',
  async () => {
    expect(SESSIONS).toBeGreaterThan(0);
    const faults: Fault[] = [];
    for (let index = 0; index < SESSIONS; index += 1) {
      const session = generateSession(createRandom(SEED + index));
      for (const problem of await findProblems(session)) {
        const duplicate = faults.find(
          (fault) => fault.problem === problem && contains(session, fault.session),
        );
        if (duplicate) {
          duplicate.count += 1;
          continue;
        }
        const fault = { problem, session: await shrink(session, problem), count: 1 };
        faults.push(fault);
        // Printed immediately, since the remaining sessions may take long.
        process.stdout.write(`From seed ${SEED + index}: ${describeFault(fault)}\n`);
      }
    }
    expect(faults.toSorted((a, b) => b.count - a.count).map(describeFault)).toEqual([]);
  },
  HOUR_MS,
);
