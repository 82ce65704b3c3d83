import { secureStorage } from '@platform/storage/secureStorage';
import { openSecrets } from './secrets';
import { changeSession, duringSession, getSession, perSession, SessionOver } from './session';

const never = new Promise<never>(() => {});

test('work for a customer stops when they leave, before the next one comes', async () => {
  const sent: string[] = [];
  const send = (request: string, response: Promise<string>) => {
    sent.push(request);
    return duringSession(response);
  };
  const run = async () => {
    await send('first', Promise.resolve('answer'));
    await send('second', never);
    await send('third', Promise.resolve('answer'));
  };
  const chain = run();
  await new Promise(setImmediate);
  changeSession();
  await expect(chain).rejects.toThrow(SessionOver);
  expect(sent).toEqual(['first', 'second']);
});

test('slow work fails at once when its customer leaves', async () => {
  let refuse = (_error: Error) => {};
  const session = getSession();
  const late = new Promise<never>((_resolve, reject) => {
    refuse = reject;
  });
  const outcome = duringSession(late);
  changeSession();
  refuse(new Error('Refused'));
  await expect(outcome).rejects.toThrow(SessionOver);
  await expect(session.during(never)).rejects.toThrow(SessionOver);
  await expect(duringSession(Promise.resolve('next'))).resolves.toBe('next');
});

test('data that a module stores for one customer is gone for the next', () => {
  const getTags = perSession(() => new Set<string>());
  getTags().add('member');
  expect([...getTags()]).toEqual(['member']);
  changeSession();
  expect([...getTags()]).toEqual([]);
});

test('a secret that is still waiting is not written after its customer has left', async () => {
  const storage = secureStorage('test');
  const secrets = openSecrets('test');
  const write = (name: string) => secrets.use(({ set }) => set(name, 'secret'));
  const writes = Promise.allSettled([write('first'), write('second')]);
  changeSession();
  const cleared = secrets.clear(({ remove }) => remove('first'));
  await write('next');
  await cleared;
  expect((await writes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await storage.keys()).toEqual(['next']);
});
