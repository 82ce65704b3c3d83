import { deleteCacheFile } from '@platform/storage/cacheFiles';

const registered: string[] = [];

/** A fake of the browser's class, which refuses a font without data. */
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

const error = jest.spyOn(console, 'error');

const asked: string[] = [];

/** Fakes the content service: it responds to URLs with these endings, and refuses all others. */
function serve(responses: Record<string, string>): void {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    asked.push(String(address).split('/').at(-1) ?? '');
    const known = Object.entries(responses).find(([end]) => String(address).endsWith(end));
    return new Response(known?.[1], { status: known ? 200 : 500 });
  });
}

const list = (...names: string[]) =>
  JSON.stringify(names.map((name) => ({ name, link: `https://fonts/${name}`, stylesheet: 'p{}' })));

/** Restarts the app. */
async function start(responses: Record<string, string>) {
  jest.resetModules();
  registered.length = 0;
  asked.length = 0;
  serve(responses);
  const { loadCMSFonts } = await import('./loadCMSFonts');
  await loadCMSFonts();
  return registered;
}

beforeEach(async () => {
  error.mockReset();
  await deleteCacheFile('contentFonts-7.json');
});

test('the next start has them before the service responds, fetches only new ones, and drops withdrawn ones', async () => {
  const responses = { fonts: list('Story', 'Title', 'None'), Story: btoa('s'), Title: btoa('t'), None: '' };
  expect(await start(responses)).toEqual(['Story: s', 'Title: t']);
  expect(await start({ fonts: '<html>' })).toEqual(['Story: s', 'Title: t']);
  expect(await start({ fonts: list('Title', 'Quote'), Quote: btoa('q') })).toEqual([
    'Story: s',
    'Title: t',
    'Quote: q',
  ]);
  expect(asked).toEqual(['fonts', 'Quote']);
  expect(await start({})).toEqual(['Title: t', 'Quote: q']);
});

async function openStory() {
  const { FontLoaderService } = await import('@framework/engagement/extensions/FontLoaderService');
  const { GlobalAppSettingsService } = await import(
    '@framework/engagement/extensions/GlobalAppSettingsService'
  );
  await new FontLoaderService(new GlobalAppSettingsService('', ''), 'prod', '7').loadFonts();
}

test('the feed uses the fonts that the start has loaded', async () => {
  await start({ fonts: list('Story'), Story: btoa('s') });
  await openStory();
  expect(asked).toEqual(['fonts', 'Story']);
});

test('a missing font affects no other one, and is the only one that is requested again', async () => {
  const responses = { fonts: list('Story', 'Gone'), Story: btoa('s') };
  expect(await start(responses)).toEqual(['Story: s']);
  asked.length = 0;
  await expect(openStory()).rejects.toThrow('missing');
  expect([asked, registered]).toEqual([['fonts', 'Gone'], ['Story: s']]);
});

test.each([
  ['list', { fonts: '<html>' }],
  ['font', { fonts: list('Story'), Story: '<html>' }],
])(
  'a story requests the fonts again after a gateway has responded instead of the %s',
  async (_what, responses) => {
    expect(await start(responses)).toEqual([]);
    serve({ fonts: list('Story'), Story: btoa('s') });
    await openStory();
    expect(registered).toEqual(['Story: s']);
  },
);

test.each<[string, Record<string, string>, number]>([
  ['no list', { fonts: '{"data":[]}' }, 1],
  ['a refused list', {}, 1],
  ['a refused font', { fonts: list('Story') }, 2],
  ['a font without data', { fonts: list('Story'), Story: '' }, 1],
])('the app continues after %s', async (_case, responses, errors) => {
  expect(await start(responses)).toEqual([]);
  expect(error).toHaveBeenCalledTimes(errors);
});
