import { randomUUID } from 'node:crypto';
import type { TestServices } from '@services/testing/connectServices';
import { steer } from '@services/testing/steer';
import { deeds, type Lesson } from './deeds';
import type { Network } from './network';
import { Shopper } from './Shopper';
import { overlaps, type Session, type Step } from './session';
import { allMarks, readTokens, show, watchConsole } from './traces';

/** Opens a session of the services for one shopper. */
async function openWorld(
  services: TestServices,
  network: Network,
  tokenMinutes: number,
): Promise<TestServices> {
  // Late responses for the last shopper's app would otherwise be stored on this one's device.
  await network.settle();
  const id = randomUUID();
  const steering = steer(`http://localhost:${services.port}`, id);
  for (const name of ['accountTokenMinutes', 'tokenMinutes']) await steering.setValue(name, tokenMinutes);
  network.enter(id);
  return { ...services, ...steering, ask: (url, options) => services.ask(url, options, id) };
}

async function takeStep(
  shopper: Shopper,
  network: Network,
  { act, pick, trouble }: Step,
  place: number,
): Promise<Lesson> {
  const goods = (await shopper.app.findGoods(shopper.told.region))[pick];
  if (!goods) throw new Error('The shop has nothing to sell.');
  if (['changeRegion', 'signOut'].includes(act)) await shopper.check();
  if (trouble) network.spoil(trouble);
  const learn = await deeds[act](shopper, { ...goods, pick, place });
  // Earlier requests were sent for another customer.
  if (['changeRegion', 'signIn', 'signOut'].includes(act)) network.takeSent();
  return () => {
    const response = learn?.();
    const isInVain = response === 'failed' || response === 'unknown';
    if (isInVain && network.isWell()) shopper.problems.add(`${act}: ${response}, though all works`);
    return response;
  };
}

/** Simulates a session, and lists the cases in which the app's messages were wrong. */
export async function playSession(
  { steps, isShort }: Session,
  services: TestServices,
  network: Network,
): Promise<string[]> {
  const world = await openWorld(services, network, isShort ? 4 : 60);
  const { written, stop } = watchConsole();
  const secrets = new Set(allMarks);
  let pending: Promise<Lesson>[] = [];
  const finish = async () => {
    for (const learn of await Promise.all(pending)) learn?.();
    pending = [];
    for (const token of await readTokens()) secrets.add(token);
    network.spoil();
  };
  try {
    const shopper = await Shopper.create(world, network);
    for (const [place, step] of steps.entries()) {
      if (!overlaps(step, steps[place - 1])) await finish();
      const taken = takeStep(shopper, network, step, place);
      pending.push(taken.catch((error) => void shopper.problems.add(`${step.act}: ${error}`)));
    }
    await finish();
    await shopper.check();
    await shopper.restart();
    await shopper.check();
    shopper.findStrangers();
    const text = show([written, shopper.notes]);
    const isTold = [...secrets].some((secret) => text.includes(secret));
    return [...shopper.problems, ...(isTold ? ['a token, name or e-mail address is written down'] : [])];
  } finally {
    stop();
  }
}
