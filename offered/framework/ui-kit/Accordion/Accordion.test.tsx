import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { Accordion } from './Accordion';

const renderAccordion = (props: ComponentProps<typeof Accordion>) =>
  render(<Accordion content={<Text>Dry clean only</Text>} title="Details" {...props} />);
const press = (event = {}) => act(async () => void fireEvent.press(screen.getByRole('button'), event));
const isOpen = () => screen.queryByText('Dry clean only') !== null;
const HIDDEN = { includeHiddenElements: true };
const hasSign = (sign: string) => screen.queryByText(sign, HIDDEN) !== null;

test('the title opens and closes the section, and `renderContent` is called only while it is open', async () => {
  await renderAccordion({ renderContent: () => <Text>Care guide</Text> });
  expect([isOpen(), hasSign('+')]).toEqual([false, true]);
  expect(screen.queryByText('Care guide', HIDDEN)).toBeNull();
  await press();
  expect([isOpen(), hasSign('–')]).toEqual([true, true]);
  expect(screen.getByText('Care guide')).toBeOnTheScreen();
  expect(screen.getByRole('button')).toBeExpanded();
  await press();
  expect(isOpen()).toBe(false);
});

test('typing in a field beside the title does not close the section', async () => {
  await renderAccordion({ liftPropsForm: <Text>Search</Text>, state: 'open' });
  expect(screen.getByText('Search')).toBeOnTheScreen();
  const field = { tagName: 'INPUT' };
  await press({ target: field });
  await press({ target: { ownerDocument: { activeElement: field }, tagName: 'BUTTON' } });
  expect(isOpen()).toBe(true);
  await press({ target: { tagName: 'DIV' } });
  expect(isOpen()).toBe(false);
});
