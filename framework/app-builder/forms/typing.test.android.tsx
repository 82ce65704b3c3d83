import { pressInOneBatch, renderOnPhone } from '@tests/phone/renderer';
import { FormZone } from './FormZone';
import { SerializableTextInput } from './inputs/SerializableTextInput';

test('typed text is not written back into the field, which would interrupt the keyboard', () => {
  const write = jest.spyOn(Reflect.get(globalThis, 'nativeFabricUIManager'), 'dispatchCommand');
  renderOnPhone(
    <FormZone>
      <SerializableTextInput accessibilityLabel="Name" name="name" />
    </FormZone>,
  );
  pressInOneBatch(['Name', 'J']);
  pressInOneBatch(['Name', 'Ju']);
  expect(write.mock.calls.map(([, command]) => command)).toEqual([]);
});
