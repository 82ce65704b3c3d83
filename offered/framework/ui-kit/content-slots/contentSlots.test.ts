import type { ServerResponse } from 'node:http';
import { serve } from '@framework/http/testing/serve';
import { ContentManagementSystemEnvironment, CoreContentManagementSystemProvider, Settings } from '.';

const { DEV, NONE, PROD, UAT } = ContentManagementSystemEnvironment;

const requestedUrls: string[] = [];
/** Each function handles one request. After the last one, the server responds with `document`. */
const responders: ((response: ServerResponse) => void)[] = [];
let document: object;

const server = serve((request, response) => {
  requestedUrls.push(request.url ?? '');
  const respond = responders.shift() ?? (() => response.end(JSON.stringify(document)));
  respond(response);
});

const now = jest.spyOn(Date, 'now');
const consoleWarn = jest.spyOn(console, 'warn');
const consoleLog = jest.spyOn(console, 'log');

const advanceTime = (minutes: number) => now.mockReturnValue(Date.now() + minutes * 60_000);

beforeEach(() => {
  Object.assign(Settings, {
    productionContentHost: `${server.url}/live`,
    developmentContentHost: `${server.url}/draft`,
  });
  requestedUrls.length = 0;
  document = { Home: { Top: { height: 200, instances: [{ Title: 'Coats' }] } } };
  now.mockReturnValue(new Date('2026-03-01T12:00:00Z').getTime());
  for (const spy of [consoleWarn, consoleLog]) spy.mockReset();
});

const createProvider = (environment = PROD) =>
  new CoreContentManagementSystemProvider({ environment, propertyId: 'eu/7' });

const listTitles = async (slot: Promise<{ instances: Record<string, unknown>[] } | null>) =>
  (await slot)?.instances.map(({ Title }) => Title);

test.each([
  [PROD, '/live/prod/propertyeu%2F7/cms/4.json'],
  [DEV, '/draft/prod/propertyeu%2F7/cms/1.json'],
  [UAT, '/draft/prod/propertyeu%2F7/cms/2.json'],
  [NONE, '/draft/prod/propertyeu%2F7/cms/3.json'],
])('environment %s loads its own document', async (environment, path) => {
  expect(await createProvider(environment).contentForSlot('Home', 'Top')).toEqual({
    height: 200,
    instances: [{ Title: 'Coats' }],
  });
  expect(requestedUrls).toEqual([path]);
});

describe('the document', () => {
  test('is requested once in 15 minutes, regardless of how many slots are read', async () => {
    const provider = createProvider();
    const fetchSlot = () => provider.contentForSlot('Home', 'Top');
    await Promise.all([fetchSlot(), fetchSlot(), provider.contentForGroup('Home')]);
    advanceTime(10);
    await fetchSlot();
    expect(requestedUrls).toHaveLength(1);
    advanceTime(6);
    await fetchSlot();
    expect(requestedUrls).toHaveLength(2);
  });

  test.each<[string, (response: ServerResponse) => void]>([
    ['refused', (response) => response.writeHead(403).end()],
    ['lost', (response) => response.destroy()],
    ["a gateway's page", (response) => response.end('<h1>Welcome to the hotel</h1>')],
    ['empty', (response) => response.end()],
  ])('is requested again immediately if the response was %s', async (_name, respond) => {
    const provider = createProvider();
    responders.push(respond, respond, respond);
    await expect(provider.contentForSlot('Home', 'Top')).rejects.toThrow();
    await expect(provider.contentForGroup('Home')).rejects.toThrow();
    expect(consoleWarn.mock.calls).toEqual(
      Array(2).fill([expect.stringMatching(/^CoreContentManagementSystemProvider\nError: \w/)]),
    );
    expect(await provider.identifiersForSlot('Home', 'Top')).toBeNull();
    expect(consoleLog.mock.calls).toEqual([
      ['Error getting identifiers for group Home slot Top', expect.any(Error)],
    ]);
    expect(await provider.contentForGroup('Home')).toEqual(Reflect.get(document, 'Home'));
    expect(requestedUrls).toHaveLength(4);
  });

  test('stays in the cache when an older request fails late', async () => {
    const provider = createProvider();
    const pending = new Promise<ServerResponse>((resolve) => responders.push(resolve));
    const olderRequest = provider.contentForSlot('Home', 'Top');
    const response = await pending;
    advanceTime(16);
    await provider.contentForSlot('Home', 'Top');
    response.destroy();
    await expect(olderRequest).rejects.toThrow();
    await provider.contentForSlot('Home', 'Top');
    expect(requestedUrls).toHaveLength(2);
  });

  test('fails to load if the app has set no host', async () => {
    Settings.productionContentHost = 'https://host.invalid';
    await expect(createProvider().contentForSlot('Home', 'Top')).rejects.toMatchObject({
      isAxiosError: true,
    });
  });
});

test("returns today's instances, and only one campaign if that overrides the others", async () => {
  const overwrite = true;
  document = {
    Home: {
      Top: {
        instances: [
          { Title: 'over', endDate: '2026-03-01T12:00:00Z', campaign: 'x', overwrite },
          { Title: 'A', campaign: 'x', endDate: '2026-03-01T12:00:01Z' },
          { Title: 'B', campaign: 'y', overwrite, startDate: '2026-03-01T21:00:00+09:00' },
          null,
          { Title: 'C', campaign: 'y' },
          { Title: 'D', campaign: 'z' },
          { Title: 'E', campaign: 'y', overwrite },
          { Title: 'F', campaign: 'z', overwrite },
          { Title: 'to come', campaign: 'y', startDate: '2026-03-02' },
        ],
      },
      Plain: { instances: [{ Title: 'A', campaign: 'x' }, { Title: 'B', overwrite }, { Title: 'C' }] },
      Empty: {},
    },
  };
  const provider = createProvider();
  expect(await listTitles(provider.contentForSlot('Home', 'Top'))).toEqual(['B', 'C', 'E']);
  expect(await listTitles(provider.contentForSlot('Home', 'Plain'))).toEqual(['B', 'C']);
  expect(await provider.contentForSlot('Home', 'Empty')).toEqual({ instances: [] });
  expect(await provider.contentForSlot('Home', 'None')).toBeNull();
  expect(await provider.contentForSlot('None', 'Top')).toBeNull();
  expect(await provider.contentForGroup('None')).toBeUndefined();
});

test('a slot can have a list for each of its identifiers', async () => {
  document = {
    Home: {
      List: { instances: [{ Title: 'Coats' }] },
      Shelf: { instantiable: true, instances: { shoes: [{ Title: 'Boots' }], bags: [] } },
    },
  };
  const provider = createProvider();
  expect(await provider.identifiersForSlot('Home', 'Shelf')).toEqual(['shoes', 'bags']);
  expect(await provider.identifiersForSlot('Home', 'List')).toBeNull();
  expect(await listTitles(provider.contentForSlot('Home', 'Shelf', 'shoes'))).toEqual(['Boots']);
  expect(await listTitles(provider.contentForSlot('Home', 'Shelf', 'hats'))).toEqual([]);
  expect(await listTitles(provider.contentForSlot('Home', 'Shelf'))).toEqual([]);
  expect(await listTitles(provider.contentForSlot('Home', 'List', 'shoes'))).toEqual(['Coats']);
});
