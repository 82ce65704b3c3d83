import { deleteCacheFile } from '@platform/storage/cacheFiles';

const registered: string[] = [];

/** A fake of the browser's class, which rejects fonts without data. */
class FontFace {
  constructor(
    readonly name: string,
    readonly bytes: Uint8Array,
  ) {}
  async load() {
    if (this.bytes.length === 0) throw new Error('no font');
    return this;
  }
}
const fonts = { add: ({ name, bytes }: FontFace) => registered.push(`${name}: ${Buffer.from(bytes)}`) };
Object.assign(globalThis, { FontFace, document: { fonts } });

const consoleError = jest.spyOn(console, 'error');

const requests: string[] = [];

/** Fakes the content service: it responds to URLs with these endings, and to all others with an error. */
function mockService(responses: Record<string, string>): void {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    requests.push(String(address).split('/').at(-1) ?? '');
    const match = Object.entries(responses).find(([end]) => String(address).endsWith(end));
    return new Response(match?.[1], { status: match ? 200 : 500 });
  });
}

const list = (...names: string[]) =>
  JSON.stringify(names.map((name) => ({ name, link: `https://fonts/${name}`, stylesheet: 'p{}' })));

/** Restarts the app, and returns the fonts that it registers. */
async function start(responses: Record<string, string>) {
  jest.resetModules();
  registered.length = 0;
  requests.length = 0;
  mockService(responses);
  const { loadCMSFonts } = await import('./loadCMSFonts');
  await loadCMSFonts();
  return registered;
}

beforeEach(async () => {
  consoleError.mockReset();
  await deleteCacheFile('contentFonts-7.json');
});

test('a start registers all cached fonts, fetches only new ones, and deletes removed ones for the next start', async () => {
  const responses = { fonts: list('Story', 'Title', 'None'), Story: btoa('s'), Title: btoa('t'), None: '' };
  expect(await start(responses)).toEqual(['Story: s', 'Title: t']);
  expect(await start({ fonts: '<html>' })).toEqual(['Story: s', 'Title: t']);
  expect(await start({ fonts: list('Title', 'Quote'), Quote: btoa('q') })).toEqual([
    'Story: s',
    'Title: t',
    'Quote: q',
  ]);
  expect(requests).toEqual(['fonts', 'Quote']);
  expect(await start({})).toEqual(['Title: t', 'Quote: q']);
});

/** Opens a story, which loads the fonts again if some are missing. */
async function openStory() {
  const { loadContentFonts } = await import('@framework/engagement/service/contentFonts');
  const { env } = await import('@framework/env/env');
  await loadContentFonts(env.engagement.baseURL, '7');
}

test('the feed does not request fonts that were loaded at the start', async () => {
  await start({ fonts: list('Story'), Story: btoa('s') });
  await openStory();
  expect(requests).toEqual(['fonts', 'Story']);
});

test('only a missing font is requested again', async () => {
  const responses = { fonts: list('Story', 'Gone'), Story: btoa('s') };
  expect(await start(responses)).toEqual(['Story: s']);
  requests.length = 0;
  await expect(openStory()).rejects.toThrow('missing');
  expect(requests).toEqual(['fonts', 'Gone']);
});

test.each([
  ['list', { fonts: '<html>' }],
  ['font', { fonts: list('Story'), Story: '<html>' }],
])('a story requests the fonts again after an HTML response instead of the %s', async (_case, responses) => {
  expect(await start(responses)).toEqual([]);
  mockService({ fonts: list('Story'), Story: btoa('s') });
  await openStory();
  expect(registered).toEqual(['Story: s']);
});

test.each<[string, Record<string, string>, number]>([
  ['an invalid list', { fonts: '{"data":[]}' }, 1],
  ['a list with an incomplete font', { fonts: '[{"name":"Story","link":"Story"}]', Story: btoa('s') }, 1],
  ['a failed request for the list', {}, 1],
  ['a failed request for a font', { fonts: list('Story') }, 2],
  ['a font without data', { fonts: list('Story'), Story: '' }, 2],
])('the app continues after %s', async (_case, responses, errors) => {
  expect(await start(responses)).toEqual([]);
  expect(consoleError).toHaveBeenCalledTimes(errors);
});
