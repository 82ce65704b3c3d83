import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { pressInOneBatch, renderOnPhone } from '@tests/phone/renderer';
import { useState } from 'react';
import { TextInput } from 'react-native';

function Sizes({ onAdd }: { onAdd: (size: string) => void }) {
  const [size, setSize] = useState('S');
  const add = () => onAdd(size);
  return (
    <>
      <Pressable accessibilityLabel="M" onPress={() => setSize('M')} />
      <TextInput accessibilityLabel="Size" onChangeText={setSize} onSubmitEditing={add} />
      <Pressable accessibilityLabel="Add" onPress={add} />
    </>
  );
}

test('batched presses and keys each apply to the result of the previous one', () => {
  const onAdd = jest.fn();
  renderOnPhone(<Sizes onAdd={onAdd} />);
  pressInOneBatch('M', 'Add', ['Size', 'L'], ['Size', '\n'], ['Size', 'XL'], 'Add');
  expect(onAdd.mock.calls.flat()).toEqual(['M', 'L', 'XL']);
});
