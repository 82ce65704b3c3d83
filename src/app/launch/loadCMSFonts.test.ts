import { deleteCacheFile } from '@platform/cacheFiles';
import { loadCMSFonts } from './loadCMSFonts';

const registered: string[] = [];

/** A stand-in for the browser's class, which refuses a font without data. */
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

/** A stand-in for the content service: it answers addresses with these endings, and refuses all others. */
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

test("the feed's fonts are registered under their names", async () => {
  serve({ '/properties/7/fonts': list('Story', 'Title'), Story: btoa('s'), Title: btoa('t') });
  await loadCMSFonts();
  expect(registered).toEqual(['Story: s', 'Title: t']);
  expect(error).not.toHaveBeenCalled();
});

test('the next start has the fonts at once, without those that were withdrawn', async () => {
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
])('the app starts in spite of %s', async (_case, answers, errors) => {
  serve(answers);
  await loadCMSFonts();
  expect(registered).toEqual([]);
  expect(error).toHaveBeenCalledTimes(errors);
});
