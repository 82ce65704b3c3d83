import { bind } from '@framework/app-builder/testing/bind';
import { render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { bindComponent } from './bindComponent';
import { ExpressionDataProvider, useTaggedValue } from './context';
import { useParseDqlRecord } from './useParseDqlRecord';

const onRender = jest.fn();
beforeEach(() => onRender.mockClear());

type Props = {
  accessibilityLabel?: string;
  flag?: boolean;
  list?: readonly unknown[];
  rating?: number;
  text?: string;
  texts?: readonly unknown[];
  anyValue?: unknown;
};

function Base(props: Props) {
  onRender(props);
  return <Text>{props.text}</Text>;
}

const Bound = bindComponent(Base, {
  anyValue: 'unknown',
  flag: 'boolean',
  list: 'list',
  rating: 'number',
  text: 'text',
  texts: { listOf: (element) => typeof element === 'string' },
});

const ann = {
  empty: '',
  list: [1, 2],
  name: 'Ann',
  names: ['Ann', 'Lee'],
  nothing: null,
  stars: '4.5 of 5',
  zero: 0,
  zeroText: '0',
};
const renderInScope = (element: ReactNode) =>
  render(<ExpressionDataProvider value={ann}>{element}</ExpressionDataProvider>);

test.each<[string, Parameters<typeof Bound>[0], Props]>([
  ['text with an expression', { text: bind('Hello {{ name }}') }, { text: 'Hello Ann' }],
  ['text with an expression that fails', { text: bind('Hello {{ missing }}') }, { text: 'Hello !error' }],
  ['text from an expression that fails', { text: bind('{{ missing }}') }, { text: '' }],
  ['number', { rating: bind('{{ zero }}') }, { rating: 0 }],
  ['number at the start of a text', { rating: bind('{{ stars }}') }, { rating: 4.5 }],
  ['number from a text without a number', { rating: bind('{{ name }}') }, { rating: 0 }],
  ['boolean from a value of another type', { flag: bind('{{ name }}') }, { flag: false }],
  ['list', { list: bind('{{ list }}') }, { list: ann.list }],
  ['list from a value of another type', { list: bind('{{ name }}') }, { list: [] }],
  ['value of any type', { anyValue: bind('{{ nothing }}') }, { anyValue: null }],
  ['list of texts', { texts: bind('{{ names }}') }, { texts: ann.names }],
  ['list of texts from a list of numbers', { texts: bind('{{ list }}') }, { texts: [] }],
  ['label', { accessibilityLabel: bind('{{ name }}') }, { accessibilityLabel: 'Ann' }],
  ['label from an expression that fails', { accessibilityLabel: bind('{{ missing }}') }, {}],
  [
    'plain values without expressions',
    { list: [], text: 'plain', rating: 4 },
    { list: [], text: 'plain', rating: 4 },
  ],
  [
    'values of another type, which are converted',
    JSON.parse('{"list":"[1, 2]","rating":"70","text":7}'),
    { list: [1, 2], rating: 70, text: '7' },
  ],
  ['expression for an unbound prop', { text: 'a', ...{ numberOfLines: bind('{{ zero }}') } }, { text: 'a' }],
])('a component gets the props of a page: %s', async (_, props, expected) => {
  renderInScope(<Bound {...props} />);
  expect(onRender).toHaveBeenLastCalledWith(expected);
});

test('a broken expression in untrusted input leaves only its own prop empty', () => {
  const broken = JSON.parse('[{"_tag":"MergeField","pipes":[{"name":"x"}],"value":{"paths":7}}]');
  renderInScope(<Bound rating={broken} text={broken} />);
  expect(onRender).toHaveBeenLastCalledWith({ rating: 0, text: '' });
});

test.each([
  ['{{ name }}', undefined, true],
  ['{{ zero }}', undefined, false],
  ['{{ zeroText }}', undefined, true],
  ['{{ missing }}', undefined, false],
  [undefined, '{{ name }}', false],
  [undefined, '{{ empty }}', true],
  [undefined, '{{ missing }}', false],
  ['{{ name }}', '{{ name }}', true],
])('a component with if %s and else %s is rendered: %s', (condition, elseCondition, isRendered) => {
  const conditions = { if: condition ? bind(condition) : null, else: elseCondition && bind(elseCondition) };
  renderInScope(<Bound {...conditions} />);
  expect(onRender).toHaveBeenCalledTimes(isRendered ? 1 : 0);
});

test('a new value re-renders only the components that read it, and new components read it at once', () => {
  const names = Object.fromEntries(
    Array.from({ length: 300 }, (_, index) => [`item${index}`, { name: index }]),
  );
  const components = Object.keys(names).map((key) => (
    <Bound key={key} text={bind(`{{ $(Shop).${key}.name }}`)} />
  ));
  const shop = (value: object, extraComponent?: ReactNode) => (
    <ExpressionDataProvider tags={['Shop']} value={value}>
      <ExpressionDataProvider value="something nearer">{components}</ExpressionDataProvider>
      {extraComponent}
    </ExpressionDataProvider>
  );
  const { rerender } = render(shop(names));
  expect(onRender).toHaveBeenCalledTimes(300);

  onRender.mockClear();
  const changed = { ...names, item7: { name: 'Seventh' }, item8: { name: 8 } };
  rerender(shop(changed, <Bound text={bind('New: {{ $this.item7.name }}')} />));
  expect(onRender.mock.calls).toEqual([[{ text: 'New: Seventh' }], [{ text: 'Seventh' }]]);
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <ExpressionDataProvider tags={['ProductZone', 'success']} value={ann}>
    {children}
  </ExpressionDataProvider>
);

test('converts the expressions in a request record to strings', () => {
  const [missing, nothing, zero] = [bind('{{ missing }}'), bind('{{ nothing }}'), bind('{{ zero }}')];
  const { result } = renderHook(() => useParseDqlRecord({ missing, nothing, plain: [1], zero }), {
    wrapper,
  });
  expect(result.current).toStrictEqual({ missing: undefined, nothing: 'null', plain: [1], zero: '0' });
});

test('`useTaggedValue` reads what the nearest zone with a tag publishes', () => {
  const read = () => [
    useTaggedValue('ProductZone'),
    useTaggedValue('ProductZone', 'name'),
    useTaggedValue('Form'),
  ];
  expect(renderHook(read, { wrapper }).result.current).toEqual([ann, 'Ann', undefined]);
});
