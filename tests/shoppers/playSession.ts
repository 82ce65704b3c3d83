import { randomUUID } from 'node:crypto';
import { controlServices, type TestServices } from '@services/testing/connectServices';
import { actions, type RecordOutcome } from './actions';
import type { Network } from './network';
import { Shopper } from './Shopper';
import { overlaps, type Session, type Step } from './session';
import { allIdentifiers, inspectAll, readTokens, watchConsole } from './traces';

/** Opens a session of the services for one shopper. */
async function openServiceSession(
  services: TestServices,
  network: Network,
  tokenMinutes: number,
): Promise<TestServices> {
  // Late responses for the last shopper's app would otherwise be stored on this one's device.
  await network.settle();
  const id = randomUUID();
  const controls = controlServices(`http://localhost:${services.port}`, id);
  for (const name of ['accountTokenMinutes', 'tokenMinutes']) await controls.setValue(name, tokenMinutes);
  network.enter(id);
  return { ...services, ...controls, fetch: (url, options) => services.fetch(url, options, id) };
}

async function runStep(
  shopper: Shopper,
  network: Network,
  { action, pick, trouble }: Step,
  index: number,
): Promise<RecordOutcome> {
  const product = (await shopper.app.findProducts(shopper.memory.region))[pick];
  if (!product) throw new Error('The shop has nothing to sell.');
  if (['changeRegion', 'signOut'].includes(action)) await shopper.check();
  if (trouble) network.setTrouble(trouble);
  const recordOutcome = await actions[action](shopper, { ...product, pick, index });
  // Earlier requests were sent for another customer.
  if (['changeRegion', 'signIn', 'signOut'].includes(action)) network.consumeSentRequests();
  return () => {
    const outcome = recordOutcome?.();
    const hasFailed = outcome === 'failed' || outcome === 'unknown';
    if (hasFailed && network.isHealthy())
      shopper.problems.add(`${action}: ${outcome}, though all services work`);
    return outcome;
  };
}

/** Simulates a session, and lists the cases in which the app's messages were wrong. */
export async function playSession(
  { steps, hasShortTokens }: Session,
  services: TestServices,
  network: Network,
): Promise<string[]> {
  const sessionServices = await openServiceSession(services, network, hasShortTokens ? 4 : 60);
  const { written, stop } = watchConsole();
  const secrets = new Set(allIdentifiers);
  let pending: Promise<RecordOutcome>[] = [];
  const finish = async () => {
    for (const recordOutcome of await Promise.all(pending)) recordOutcome?.();
    pending = [];
    for (const token of await readTokens()) secrets.add(token);
    network.setTrouble();
  };
  try {
    const shopper = await Shopper.create(sessionServices, network);
    for (const [index, step] of steps.entries()) {
      if (!overlaps(step, steps[index - 1])) await finish();
      const pendingStep = runStep(shopper, network, step, index);
      pending.push(pendingStep.catch((error) => void shopper.problems.add(`${step.action}: ${error}`)));
    }
    await finish();
    await shopper.check();
    await shopper.restart();
    await shopper.check();
    shopper.checkForLeaks();
    const text = inspectAll([written, shopper.recordedCalls]);
    const isLogged = [...secrets].some((secret) => text.includes(secret));
    return [...shopper.problems, ...(isLogged ? ['a token, name or e-mail address is logged'] : [])];
  } finally {
    stop();
  }
}
