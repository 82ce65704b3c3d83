/*
 * Checks how default props combine with given ones, first in `mergeProps` alone and then through a
 * component wrapped by `applyDefaults`. The table covers one kind of default and given value per
 * row, and the last test follows a ref through the wrapper to the class instance.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Component, createRef } from 'react';
import { Text } from 'react-native';
import { applyDefaults } from './applyDefaults';
import { mergeProps } from './mergeProps';

const first = <Text>first</Text>;
const second = <Text>second</Text>;

// Each row holds a name, the default, the given value and the result. Records merge key by key,
// and a list given for a record adds its indexes as keys. Lists are joined, while texts, numbers
// and elements are replaced, even by undefined.
test.each<[string, unknown, unknown, unknown]>([
  ['a text', 'primary', 'accent', 'accent'],
  ['a text with nothing', 'primary', undefined, undefined],
  ['nothing', 0, 5, 5],
  ['an element', first, second, second],
  ['a record with another', { margin: 4, top: 1 }, { margin: 8, left: 2 }, { margin: 8, top: 1, left: 2 }],
  ['a record with a list', { margin: 4 }, ['x', 'y'], { margin: 4, 0: 'x', 1: 'y' }],
  ['a record with null', { margin: 4 }, null, { margin: 4 }],
  ['a record with a text', { margin: 4 }, 'wide', { margin: 4 }],
  ['a record with a number', { margin: 4 }, 7, [{ margin: 4 }, 7]],
  ['a list with a list', ['a'], ['b', 'c'], ['a', 'b', 'c']],
  ['a list with one more', ['a'], 'b', ['a', 'b']],
  ['a list with nothing', ['a'], undefined, ['a', undefined]],
])('overlaying a default prop: %s', (_name, standard, given, expected) => {
  // Writing to a frozen object throws in a module, so a merge that changed the shared defaults
  // would fail here. `Object(x) === x` holds only for objects and functions, so plain values are
  // left as they are.
  const defaults = Object.freeze({
    value: Object(standard) === standard ? Object.freeze(standard) : standard,
    kept: 1,
  });
  // `kept` is not given, so it must come from the defaults.
  expect(mergeProps(defaults, { value: given })).toEqual({ value: expected, kept: 1 });
});

test('without defaults the given props are returned unchanged', () => {
  const props = { title: 'a' };
  // `toBe` compares identity, so a copy with equal content would not pass.
  expect(mergeProps(undefined, props)).toBe(props);
});

class Field extends Component<Record<string, unknown>, { value: unknown }> {
  /**
   * The prop is read only when the instance is created. Afterwards `setValue` alone changes what
   * is shown.
   */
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
  // The label comes from the defaults, while the given "L" wins over the default "M".
  expect(screen.getByText('Size: L')).toBeOnTheScreen();
  // If the ref did not reach the instance, the optional call would do nothing and "Size: L" would
  // remain.
  await act(async () => wrapper.current?.setValue('S'));
  expect(screen.getByText('Size: S')).toBeOnTheScreen();
});
