import '@tests/phone/renderer';
import { renderOnPhone } from '@tests/phone/renderer';
import { createRef } from 'react';
import { TextInput } from 'react-native';
import { focusTextField } from './focusTextField';

test('the keyboard opens again for a field that still has the focus', () => {
  const commands = jest.spyOn(Reflect.get(globalThis, 'nativeFabricUIManager'), 'dispatchCommand');
  const field = createRef<TextInput>();
  renderOnPhone(<TextInput ref={field} />);
  field.current?.focus();
  if (field.current) focusTextField(field.current);
  expect(commands.mock.calls.map(([, command]) => command)).toEqual(['focus', 'blur', 'focus']);
});
