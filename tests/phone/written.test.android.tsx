import { readdirSync, readFileSync } from 'node:fs';
import { componentTable } from '@framework/app-builder/loader/componentTable';
import { formatApiComponentsAsLayoutBuilderObject } from '@framework/app-builder/loader/formatComponents';
import { makeRegisterUnknownComponent } from '@framework/app-builder/loader/makeRegisterUnknownComponent';
import { readComponents } from '@framework/app-builder/loader/PublishedScreenComponent';
import { StowlineWrapper } from '@framework/app-builder/loader/StowlineWrapper';
import { BlockPage } from '@framework/engagement/blocks/pieces/BlockPage';
import { parseMessage } from '@framework/engagement/service/posts';
import { isObject } from '@framework/guards/isObject';
import { page, part, publish } from '@services/app-builder/part';
import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { findRefused, setters } from './views';

// Not replaced, since the toolkit's own components pass their props to the native side.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/Image/Image');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/Text/Text');

// Like in a release, since the toolkit reports some values during development, and then leaves them out.
beforeAll(() => Object.assign(globalThis, { __DEV__: false }));

const listFiles = (folder: string, name: RegExp) =>
  readdirSync(folder, { encoding: 'utf8', recursive: true })
    .filter((file) => name.test(file))
    .map((file) => `${folder}/${file}`);

const ofViews = [...setters.values()].flatMap((each) => [...each.keys()]);

const sources = [
  ...listFiles('framework/app-builder', /^(?:components|forms|repeaters|zones)[^.]*\.tsx?$/),
  ...listFiles(
    'framework/ui-kit',
    /^(?:Accordion|Grid|MultiCarousel|ReviewIndicator|ToggleButton)[^.]*\.tsx?$/,
  ),
  ...listFiles('node_modules/react-native/Libraries', /(?:Image|Text|TextInput|View\w*)\.d\.ts$/),
];

/** The names of all props in the app's parts, the kit and the toolkit, and many others. */
const everyName = sources
  .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(/([\w-]+)'?\?:/g)])
  .map(([, name = '']) => name)
  .filter((name) => !['else', 'if', 'slot', 'type'].includes(name))
  .concat(ofViews);

const setAll = (names: readonly string[], value: unknown) =>
  Object.fromEntries(names.map((name) => [name, value]));

const values = [
  ['a text', 'text'],
  ['a share', '50%'],
  ['a number', 7],
  ['a list', [1]],
  ['a record', { a: 1 }],
  ['null', null],
] as const;

afterEach(() => jest.restoreAllMocks());

async function expectDrawn(drawn: ReactElement) {
  const error = jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  await render(drawn);
  await act(async () => {});
  expect(findRefused()).toEqual([]);
  expect(error).not.toHaveBeenCalledWith('A block of the feed could not be drawn.', expect.anything());
}

test.each(values)('a page with %s for every prop of every part does not close the app', async (_, value) => {
  const props = { ...setAll(everyName, value), style: setAll(ofViews, value) };
  const inside = part('SerializableText', { text: 'inside' });
  const parts = [
    ...Object.keys(componentTable).map((kind) => part(kind, props, inside)),
    ...['carousel', 'grid', 'list'].map((type) =>
      part('SerializableRepeater', { ...props, data: [1, 2], type }, inside),
    ),
  ];
  const published = JSON.parse(JSON.stringify(publish(page(...parts))));
  const layout = formatApiComponentsAsLayoutBuilderObject(readComponents(published), { linkingMethods: {} });
  const LayoutBuilder = makeRegisterUnknownComponent(layout);
  await expectDrawn(
    <StowlineWrapper>
      <LayoutBuilder {...layout} />
    </StowlineWrapper>,
  );
});

type Sample = { props: { blocks?: object; children?: Sample | readonly Sample[] } };

const findBlocks = ({ props }: Sample): object =>
  props.blocks ?? Object.assign({}, ...[props.children ?? []].flat().map(findBlocks));

/** All kinds of blocks, from the files that show them. */
const samples: object = Object.assign(
  {},
  ...listFiles('framework/engagement/blocks', /\/\w+\.pieces\.tsx$/).map((file) =>
    findBlocks(jest.requireActual<{ default(): Sample }>(`../../${file}`).default()),
  ),
);

async function expectPostsDrawn(spoil: (name: string, field: unknown) => unknown) {
  const written = JSON.stringify(JSON.parse(JSON.stringify(samples), spoil));
  const blocks = Object.entries(parseMessage(written)).flatMap(([id, block]) =>
    isObject(block) ? [[id, block] as const] : [],
  );
  await expectDrawn(<BlockPage blocks={Object.fromEntries(blocks)} name="Posts" />);
}

test.each(values)('posts with %s for every style, option and label are drawn', (_, value) =>
  expectPostsDrawn((name, field) => {
    if (name.endsWith('Style')) return setAll(ofViews, value);
    if (!isObject(field)) return field;
    const labels = { accessibilityLabel: value, accessibilityRole: value };
    return { ...field, ...(name === 'options' && setAll(Object.keys(field), value)), ...labels };
  }),
);

test('posts with 0 for every text are drawn', () =>
  expectPostsDrawn((name, field) =>
    typeof field === 'string' && !['path', 'private_type', 'src', 'type', 'uri'].includes(name) ? 0 : field,
  ));
