import { readdirSync, readFileSync } from 'node:fs';
import { componentTable } from '@framework/app-builder/loader/componentTable';
import { PageStoreProvider } from '@framework/app-builder/loader/PageStoreProvider';
import { PageTree } from '@framework/app-builder/loader/PageTree';
import { readPage } from '@framework/app-builder/loader/readPage';
import { blocks } from '@framework/engagement/blocks/fields';
import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { parseMessage } from '@framework/engagement/service/posts';
import { isObject } from '@framework/guards/isObject';
import type { Fields, Reader } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import { component, createPage, publish } from '@services/app-builder/component';
import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { invalidStoreValues } from './storage';
import { listInvalidProps, setters } from './views';

// Not replaced, since React Native's own components pass their props to the native side.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/Image/Image');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/Text/Text');

// As in a release, since React Native reports some invalid values during development, and then drops them.
beforeAll(() => Object.assign(globalThis, { __DEV__: false }));

const listFiles = (folder: string, name: RegExp) =>
  readdirSync(folder, { encoding: 'utf8', recursive: true })
    .filter((file) => name.test(file))
    .map((file) => `${folder}/${file}`);

const viewProps = [...new Set([...setters.values()].flatMap((viewSetters) => [...viewSetters.keys()]))];

const { default: styleAttributes } = jest.requireActual<{ default: object }>(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
);
/** React Native passes no other style props to views. */
const styleProps = viewProps.filter((name) => name in styleAttributes);

const sources = [
  ...listFiles('framework/app-builder', /^(?:components|forms|repeaters|zones)[^.]*\.tsx?$/),
  ...listFiles(
    'framework/ui-kit',
    /^(?:Accordion|Grid|MultiCarousel|ReviewIndicator|ToggleButton)[^.]*\.tsx?$/,
  ),
  ...listFiles('node_modules/react-native/Libraries', /(?:Image|Text|TextInput|View\w*)\.d\.ts$/),
];

/** The names of all props in the published pages' components, the UI kit and React Native, and many others. */
const propNames = sources
  .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(/([\w-]+)'?\?:/g)])
  .map(([, name = '']) => name)
  .filter((name) => !['else', 'if', 'slot', 'type'].includes(name))
  .concat(viewProps);

const setAll = (names: readonly string[], value: unknown) =>
  Object.fromEntries(names.map((name) => [name, value]));

const values = [
  ['a string', 'text'],
  ['a percentage', '50%'],
  ['a number', 7],
  ['zero', 0],
  ['a numeric string', '0.5'],
  ['an array', [1]],
  ['an object', { a: 1 }],
  ['null', null],
] as const;

afterEach(() => jest.restoreAllMocks());

const touch = {
  currentTarget: { measure() {} },
  nativeEvent: { pageX: 0, pageY: 0, touches: [] },
  persist() {},
};

/** Touches everything that can be pressed. */
async function pressAll() {
  const views = screen.UNSAFE_root.findAll(
    ({ props, type }) => typeof type === 'string' && props.onResponderGrant,
  );
  await act(async () => {
    for (const { props } of views) props.onResponderGrant(touch);
  });
  expect(listInvalidProps()).toEqual([]);
  await act(async () => {
    for (const { props } of views) props.onResponderRelease?.(touch);
  });
}

async function expectRendered(rendered: ReactElement) {
  const error = jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await render(rendered);
  await act(async () => {});
  expect(listInvalidProps()).toEqual([]);
  await pressAll();
  expect(listInvalidProps()).toEqual([]);
  expect(invalidStoreValues.splice(0)).toEqual([]);
  expect(error).not.toHaveBeenCalledWith('A block of the feed could not be rendered.', expect.anything());
}

test.each(values)(
  'a page with %s for every prop of every component does not crash the app',
  async (_, value) => {
    const props = { ...setAll(propNames, value), style: setAll(styleProps, value) };
    const child = component('SerializableText', { text: 'inside' });
    const components = [
      ...Object.keys(componentTable).map((kind) => component(kind, props, child)),
      ...['carousel', 'grid', 'list'].map((type) =>
        component('SerializableRepeater', { ...props, data: [1, 2], type }, child),
      ),
    ];
    const published = JSON.parse(JSON.stringify(publish(createPage(...components))));
    const layout = readPage(published);
    await expectRendered(
      <PageStoreProvider>
        <PageTree {...layout} />
      </PageStoreProvider>,
    );
  },
);

type Sample = { props: { blocks?: object; children?: Sample | readonly Sample[] } };

const findBlocks = ({ props }: Sample): object =>
  props.blocks ?? Object.assign({}, ...[props.children ?? []].flat().map(findBlocks));

/** All kinds of blocks, from the files that show them. */
const samples: object = Object.assign(
  {},
  ...listFiles('framework/engagement/blocks', /\/\w+\.preview\.tsx$/).map((file) =>
    findBlocks(jest.requireActual<{ default(): Sample }>(`../../${file}`).default()),
  ),
);

async function expectPostsRendered(sample: object) {
  const posts = Object.entries(parseMessage(JSON.stringify(sample))).flatMap(([id, block]) =>
    isObject(block) ? [[id, block] as const] : [],
  );
  await expectRendered(<BlockPage blocks={Object.fromEntries(posts)} name="Posts" />);
}

/** Sets a value for every style in a record, and for all fields that the record lacks. */
function setEveryField(read: Reader, sample: unknown, value: unknown): unknown {
  if ([readBoxStyle, readImageStyle, readTextStyle].includes(read as never)) return setAll(styleProps, value);
  if (read === blocks)
    return Array.isArray(sample) ? sample.map((block) => setEveryBlockField(block, value)) : [];
  if ('element' in read) {
    const elements = Array.isArray(sample) ? sample : [{}];
    return elements.map((element) => setEveryField(read.element as Reader, element, value));
  }
  if (!('fields' in read)) return sample ?? value;
  const record = isObject(sample) ? sample : {};
  const fields = Object.entries(read.fields as Fields);
  return Object.fromEntries(
    fields.map(([name, readField]) => [name, setEveryField(readField, record[name], value)]),
  );
}

function setEveryBlockField(block: EngagementBlock, value: unknown): object {
  const { private_blocks, private_type } = block;
  const read = defaultBlockComponents.find(private_type)?.read;
  if (!read) throw new Error(`The sample "${private_type}" is of no known kind.`);
  return {
    ...Object(setEveryField(read, block, value)),
    private_blocks: private_blocks?.map((child) => setEveryBlockField(child, value)),
    private_type,
  };
}

test.each(values)('posts with %s for every style and every missing field are rendered', (_, value) =>
  expectPostsRendered(
    Object.fromEntries(Object.entries(samples).map(([id, block]) => [id, setEveryBlockField(block, value)])),
  ),
);

test('posts with numbers instead of strings, and strings instead of numbers, are rendered', () => {
  const swap = (name: string, field: unknown) => {
    if (typeof field === 'number') return String(field);
    return typeof field === 'string' && !['private_type', 'src', 'type', 'uri'].includes(name) ? 0 : field;
  };
  return expectPostsRendered(JSON.parse(JSON.stringify(samples), swap));
});
