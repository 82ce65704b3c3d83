import { deleteCacheFile } from '@platform/cacheFiles';
import { loadCMSFonts } from './loadCMSFonts';

const registered: string[] = [];

/** As much of a page as registers fonts: it refuses one without data. */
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

/** The content service: answers the addresses that end so, and refuses all others. */
function serve(answers: Record<string, string>): void {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const known = Object.entries(answers).find(([end]) => String(address).endsWith(end));
    return new Response(known?.[1], { status: known ? 200 : 500 });
  });
}

const list = (...names: string[]) =>
  JSON.stringify(names.map((name) => ({ name, link: `https://fonts/${name}`, stylesheet: 'p{}' })));

beforeEach(async () => {
  error.mockReset();
  registered.length = 0;
  await deleteCacheFile('contentFonts.json');
});

test('the content’s fonts are registered under their names', async () => {
  serve({ '/properties/7/fonts': list('Story', 'Title'), Story: btoa('s'), Title: btoa('t') });
  await loadCMSFonts();
  expect(registered).toEqual(['Story: s', 'Title: t']);
  expect(error).not.toHaveBeenCalled();
});

test('the next start has them before the service answers, without those that were withdrawn', async () => {
  const start = async (answers: Record<string, string>) => {
    registered.length = 0;
    serve(answers);
    await loadCMSFonts();
    return registered;
  };
  const answers = { fonts: list('Story', 'Title', 'None'), Story: btoa('s'), Title: btoa('t'), None: '' };
  expect(await start(answers)).toEqual(['Story: s', 'Title: t']);
  expect(await start({ ...answers, Title: btoa('T') })).toEqual(['Story: s', 'Title: t', 'Title: T']);
  expect(await start({ fonts: '<html>' })).toEqual(['Story: s', 'Title: T']);
  await start({ ...answers, fonts: list('Title'), Title: btoa('T') });
  expect(await start({})).toEqual(['Title: T']);
});

test.each<[string, Record<string, string>, number]>([
  ['no list', { fonts: '{"data":[]}' }, 0],
  ['a refused list', {}, 1],
  ['a refused font', { fonts: list('Story') }, 1],
  ['a font without data', { fonts: list('Story'), Story: '' }, 1],
])('the app goes on after %s', async (_case, answers, errors) => {
  serve(answers);
  await loadCMSFonts();
  expect(registered).toEqual([]);
  expect(error).toHaveBeenCalledTimes(errors);
});
