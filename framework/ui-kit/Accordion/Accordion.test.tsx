import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Accordion } from './Accordion';

const press = () => act(async () => void fireEvent.press(screen.getByRole('button')));
const isOpen = () => screen.queryByText('Dry clean only') !== null;
const hasSign = (sign: string) => screen.queryByText(sign, { includeHiddenElements: true }) !== null;

test('the title opens and closes the section', async () => {
  await render(
    <Accordion title="Details">
      <Text>Dry clean only</Text>
    </Accordion>,
  );
  expect([isOpen(), hasSign('+')]).toEqual([false, true]);
  await press();
  expect([isOpen(), hasSign('–')]).toEqual([true, true]);
  expect(screen.getByRole('button')).toBeExpanded();
  await press();
  expect(isOpen()).toBe(false);
});
