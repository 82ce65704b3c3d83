import axios, { type AxiosAdapter } from 'axios';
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

/** The content service: answers each address that ends so. */
function serve(answers: Record<string, unknown>): void {
  const adapter: AxiosAdapter = async (config) => {
    const known = Object.keys(answers).find((end) => config.url?.endsWith(end));
    if (known === undefined) throw new Error(`${config.url} refused`);
    return { config, data: await answers[known], headers: {}, status: 200, statusText: '' };
  };
  axios.defaults.adapter = adapter;
}

const font = (name: string) => ({ name, link: `https://fonts/${name}`, stylesheet: 'body{display:none}' });

beforeEach(() => {
  jest.useFakeTimers();
  error.mockReset();
  registered.length = 0;
});
afterEach(() => jest.useRealTimers());

test('the content’s fonts are registered under their names', async () => {
  serve({ '/properties/7/fonts': [font('Story'), font('Title')], Story: btoa('s'), Title: btoa('t') });
  await loadCMSFonts();
  expect(registered).toEqual(['Story: s', 'Title: t']);
  expect(error).not.toHaveBeenCalled();
});

test.each([
  ['no list', { fonts: { data: [] } }, 0],
  ['a refused list', {}, 1],
  ['a refused font', { fonts: [font('Story')] }, 1],
  ['a font without data', { fonts: [font('Story')], Story: { no: 'text' } }, 1],
])('the app goes on after %s', async (_case, answers, errors) => {
  serve(answers);
  await loadCMSFonts();
  expect(registered).toEqual([]);
  expect(error).toHaveBeenCalledTimes(errors);
});

test('the app waits five seconds for a service that hangs, and still takes what comes late', async () => {
  let answer = (_list: unknown) => {};
  const list = new Promise((resolve) => {
    answer = resolve;
  });
  serve({ fonts: list, Story: btoa('s') });
  let isDone = false;
  const loading = loadCMSFonts().then(() => {
    isDone = true;
  });
  await jest.advanceTimersByTimeAsync(4999);
  expect(isDone).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  await loading;
  expect(error).toHaveBeenCalledTimes(1);
  answer([font('Story')]);
  await jest.advanceTimersByTimeAsync(1);
  expect(registered).toEqual(['Story: s']);
});
