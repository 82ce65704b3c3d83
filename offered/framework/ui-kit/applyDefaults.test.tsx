import { act, render, screen } from '@testing-library/react-native';
import { Component, createRef } from 'react';
import { Text } from 'react-native';
import { applyDefaults } from './applyDefaults';
import { mergeProps } from './mergeProps';

const first = <Text>first</Text>;
const second = <Text>second</Text>;

test.each<[string, unknown, unknown, unknown]>([
  ['a string replaces a string', 'primary', 'accent', 'accent'],
  ['undefined replaces a string', 'primary', undefined, undefined],
  ['a number replaces 0', 0, 5, 5],
  ['an element replaces an element', first, second, second],
  [
    'an object is merged into an object',
    { margin: 4, top: 1 },
    { margin: 8, left: 2 },
    { margin: 8, top: 1, left: 2 },
  ],
  ['an array is merged into an object', { margin: 4 }, ['x', 'y'], { margin: 4, 0: 'x', 1: 'y' }],
  ['null keeps the default object', { margin: 4 }, null, { margin: 4 }],
  ['a string keeps the default object', { margin: 4 }, 'wide', { margin: 4 }],
  ['a number is added to an object', { margin: 4 }, 7, [{ margin: 4 }, 7]],
  ['an array is appended to an array', ['a'], ['b', 'c'], ['a', 'b', 'c']],
  ['a string is appended to an array', ['a'], 'b', ['a', 'b']],
  ['undefined is appended to an array', ['a'], undefined, ['a', undefined]],
])('merging props: %s', (_name, defaultValue, value, expected) => {
  const defaults = Object.freeze({
    value: Object(defaultValue) === defaultValue ? Object.freeze(defaultValue) : defaultValue,
    other: 1,
  });
  expect(mergeProps(defaults, { value })).toEqual({ value: expected, other: 1 });
});

test('returns the props unchanged if there are no defaults', () => {
  const props = { title: 'a' };
  expect(mergeProps(undefined, props)).toBe(props);
});

class Field extends Component<Record<string, unknown>, { value: unknown }> {
  override state = { value: this.props.value };
  setValue(value: unknown) {
    this.setState({ value });
  }
  override render() {
    return <Text>{`${this.props.label}: ${this.state.value}`}</Text>;
  }
}

test('a class component can be controlled through its wrapper', async () => {
  const Wrapped = applyDefaults({ label: 'Size', value: 'M' }, Field);
  const wrapper = createRef<{ setValue: (value: unknown) => void }>();
  await render(<Wrapped ref={wrapper} value="L" />);
  expect(screen.getByText('Size: L')).toBeOnTheScreen();
  await act(async () => wrapper.current?.setValue('S'));
  expect(screen.getByText('Size: S')).toBeOnTheScreen();
});
