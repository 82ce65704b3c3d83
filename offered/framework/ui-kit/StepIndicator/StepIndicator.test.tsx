import { images } from '@offered/framework/ui-kit/images/images';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { StepIndicator, type StepIndicatorProps } from './StepIndicator';

const steps = ['Bag', { id: 2, name: 'Shipping' }, { id: 3, name: 'Payment' }];

const createUi = (props: Partial<StepIndicatorProps>) => (
  <StepIndicator currentStep={0} stepTitles={steps} {...props} />
);
const getCompleted = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const getTexts = () => screen.getAllByText(/./).map(({ props }) => props.children);

test('only completed boxes can be pressed, and screen readers announce which ones are completed', async () => {
  const onStepPressed = jest.fn();
  await render(createUi({ onStepPressed }));
  expect(getTexts()).toEqual(['Bag', '2. Shipping', '3. Payment']);
  expect(getCompleted()).toEqual([]);

  await screen.rerender(createUi({ currentStep: 2, onStepPressed }));
  expect(getCompleted()).toEqual(['Bag, Step Completed.', '2. Shipping, Step Completed.']);
  await userEvent.press(screen.getByRole('button', { name: /Shipping/ }));
  expect(onStepPressed.mock.calls).toEqual([[1, '2. Shipping']]);

  await screen.rerender(createUi({ currentStep: 3 }));
  expect(getCompleted()).toHaveLength(3);
  await userEvent.press(screen.getByRole('button', { name: /Payment/ }));
});

test('a completed box has the icon, if there is one', async () => {
  await render(createUi({ completedIcon: images.check, currentStep: 1 }));
  expect(screen.UNSAFE_getAllByType(Image)).toHaveLength(1);
  await screen.rerender(createUi({ currentStep: 1 }));
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(0);
});

test.each([
  [0, ['Bag', 'Bag', 'Shipping', 'Payment']],
  [1, ['Bag', 2, 'Shipping', 'Payment']],
  [3, ['Bag', 'Shipping', 'Payment']],
])('on a line at step %i, only the current marker shows its number or title', async (currentStep, texts) => {
  await render(createUi({ currentStep, line: true }));
  expect(getTexts()).toEqual(texts);
  expect(getCompleted()).toEqual([]);
});

test('the caller can render each marker of a line', async () => {
  const renderAs = (sign: string) => (step: unknown) => <Text>{`${sign} ${JSON.stringify(step)}`}</Text>;
  await render(
    createUi({
      currentStep: 1,
      line: true,
      renderActive: renderAs('>'),
      renderComplete: renderAs('x'),
      renderIncomplete: renderAs('-'),
    }),
  );
  expect(getTexts().filter((text) => /^\W|^x/.test(text))).toEqual([
    'x "Bag"',
    '> {"id":2,"name":"Shipping"}',
    '- {"id":3,"name":"Payment"}',
  ]);
});
