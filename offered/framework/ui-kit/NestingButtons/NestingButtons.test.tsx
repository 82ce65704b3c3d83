import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { NestingButtons } from './NestingButtons';

const onPress = jest.fn();
const buttons = ['Track', 'Return', 'Review', 'Buy Again'].map((title) => ({ onPress, title }));

const createUi = (props: Partial<ComponentProps<typeof NestingButtons>>) => (
  <NestingButtons buttonsProps={buttons} modalTitle="Your Order" showMoreTitle="More" {...props} />
);
const listButtons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
const press = async (name: string) => {
  await act(async () => void fireEvent.press(screen.getByRole('button', { name })));
  await act(async () => void jest.advanceTimersByTime(1000));
};

test('up to `maxCount` buttons are rendered inline', async () => {
  await render(createUi({ buttonsProps: buttons.slice(0, 3) }));
  expect(listButtons()).toEqual(['Track', 'Return', 'Review']);
  await screen.rerender(createUi({ buttonsProps: buttons.slice(0, 1), maxCount: 0 }));
  expect(listButtons()).toEqual(['More']);
});

test('more buttons are in a sheet, which stays open until it is closed', async () => {
  jest.useFakeTimers();
  await render(createUi({}));
  for (const label of ['Close', 'Close the modal!']) {
    expect(listButtons()).toEqual(['More']);
    await press('More');
    await press('Buy Again');
    expect(onPress).toHaveBeenCalledTimes(1);
    onPress.mockClear();
    expect(screen.getByRole('header', { name: 'Your Order' })).toBeOnTheScreen();
    await press(label);
  }
  expect(listButtons()).toEqual(['More']);
  jest.useRealTimers();
});
