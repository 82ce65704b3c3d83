import { queueLatestChange } from './queueLatestChange';

/** Creates a service that lists the changes it has made. They stay pending until `finish` is called. */
function createService() {
  const made: string[] = [];
  const resolvers: (() => void)[] = [];
  const make = (name: string) => () =>
    new Promise<string>((resolve) => {
      made.push(name);
      resolvers.push(() => resolve(name));
    });
  async function finish(): Promise<void> {
    for (let resolveNext = resolvers.shift(); resolveNext; resolveNext = resolvers.shift()) {
      resolveNext();
      await new Promise(setImmediate);
    }
  }
  return { finish, made, make };
}

test('changes of one subject run one at a time, and the latest one wins', async () => {
  const { finish, made, make } = createService();
  const first = queueLatestChange('heart', make('on'));
  await new Promise(setImmediate);
  const outcomes = Promise.all([
    first,
    queueLatestChange('heart', make('off')),
    queueLatestChange('other heart', make('other on')),
    queueLatestChange('heart', make('on again')),
  ]);
  await new Promise(setImmediate);
  expect(made).toEqual(['on', 'other on']);
  await finish();
  expect(await outcomes).toEqual(['on', 'on again', 'other on', 'on again']);
  expect(made).toEqual(['on', 'other on', 'on again']);
});

test('a failed change does not stop the next one, and a failed replacement fails for both callers', async () => {
  const refuse = async () => {
    throw new Error('Refused');
  };
  const outcomes = await Promise.allSettled([
    queueLatestChange('heart', refuse),
    queueLatestChange('heart', async () => 'left out'),
    queueLatestChange('heart', refuse),
  ]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  expect(await queueLatestChange('heart', async () => 'on')).toBe('on');
});
