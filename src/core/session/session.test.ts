import { secureStorage } from '@platform/storage/secureStorage';
import { openSecrets } from './secrets';
import { duringSession, getSession, perSession, SessionOverError, startNewSession } from './session';

const neverSettle = new Promise<never>(() => {});

test('pending work stops when the session ends', async () => {
  const sent: string[] = [];
  const send = (request: string, response: Promise<string>) => {
    sent.push(request);
    return duringSession(response);
  };
  const run = async () => {
    await send('first', Promise.resolve('response'));
    await send('second', neverSettle);
    await send('third', Promise.resolve('response'));
  };
  const chain = run();
  await new Promise(setImmediate);
  startNewSession();
  await expect(chain).rejects.toThrow(SessionOverError);
  expect(sent).toEqual(['first', 'second']);
});

test('pending work rejects at once when the session ends', async () => {
  let rejectWork = (_error: Error) => {};
  const session = getSession();
  const late = new Promise<never>((_resolve, reject) => {
    rejectWork = reject;
  });
  const outcome = duringSession(late);
  startNewSession();
  rejectWork(new Error('Refused'));
  await expect(outcome).rejects.toThrow(SessionOverError);
  await expect(session.during(neverSettle)).rejects.toThrow(SessionOverError);
  await expect(duringSession(Promise.resolve('next'))).resolves.toBe('next');
});

test('`perSession` creates a new value for the next session', () => {
  const getTags = perSession(() => new Set<string>());
  getTags().add('member');
  expect([...getTags()]).toEqual(['member']);
  startNewSession();
  expect([...getTags()]).toEqual([]);
});

test('a queued secret is not written after the session has ended', async () => {
  const storage = secureStorage('test');
  const secrets = openSecrets('test');
  const write = (name: string) => secrets.use(({ set }) => set(name, 'secret'));
  const writes = Promise.allSettled([write('first'), write('second')]);
  startNewSession();
  const cleared = secrets.clear(({ remove }) => remove('first'));
  await write('next');
  await cleared;
  expect((await writes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await storage.keys()).toEqual(['next']);
});
