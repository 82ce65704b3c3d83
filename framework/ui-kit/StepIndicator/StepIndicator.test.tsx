/*
 * Renders the indicator and reads back the labels of its buttons and the text on screen. The first
 * two tests cover boxes, where finished steps become buttons; the last two cover the `line`
 * layout, which has markers and no buttons.
 */
import { images } from '@framework/ui-kit/images/images';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Image, Text } from 'react-native';
import { StepIndicator, type StepIndicatorProps } from './StepIndicator';

/**
 * Both forms a step can take: a bare string, which has no number in front of its title, and an
 * object with an `id`.
 */
const steps = ['Bag', { id: 2, name: 'Shipping' }, { id: 3, name: 'Payment' }];

const draw = (props: Partial<StepIndicatorProps>) => (
  <StepIndicator currentStep={0} stepTitles={steps} {...props} />
);
const getDone = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
/**
 * Children are compared as they were passed, so an `id` drawn as a number comes back as the number
 * 2, not "2".
 */
const getTexts = () => screen.getAllByText(/./).map(({ props }) => props.children);

test('only boxes that are done can be pressed, and tell which they are', async () => {
  const onStepPressed = jest.fn();
  await render(draw({ onStepPressed }));
  expect(getTexts()).toEqual(['Bag', '2. Shipping', '3. Payment']);
  expect(getDone()).toEqual([]);

  await screen.rerender(draw({ currentStep: 2, onStepPressed }));
  expect(getDone()).toEqual(['Bag, Step Completed.', '2. Shipping, Step Completed.']);
  await userEvent.press(screen.getByRole('button', { name: /Shipping/ }));
  // The listener gets the index from zero and the title as shown, so the second box reports 1 and
  // "2. Shipping".
  expect(onStepPressed.mock.calls).toEqual([[1, '2. Shipping']]);

  // Step 3 is past the last index, 2, so all three boxes are done. With no listener now, the press
  // below passes if nothing throws.
  await screen.rerender(draw({ currentStep: 3 }));
  expect(getDone()).toHaveLength(3);
  await userEvent.press(screen.getByRole('button', { name: /Payment/ }));
});

test('a box that is done has the icon, if there is one', async () => {
  await render(draw({ completedIcon: images.check, currentStep: 1 }));
  expect(screen.UNSAFE_getAllByType(Image)).toHaveLength(1);
  await screen.rerender(draw({ currentStep: 1 }));
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(0);
});

test.each([
  [0, ['Bag', 'Bag', 'Shipping', 'Payment']],
  [1, ['Bag', 2, 'Shipping', 'Payment']],
  [3, ['Bag', 'Shipping', 'Payment']],
])('on a line at step %i the current marker says which it is', async (currentStep, texts) => {
  await render(draw({ currentStep, line: true }));
  expect(getTexts()).toEqual(texts);
  expect(getDone()).toEqual([]);
});

test('each marker of a line can be drawn by the caller', async () => {
  // The step is printed as JSON to show that a renderer gets the caller's own string or object.
  const drawAs = (sign: string) => (step: unknown) => <Text>{`${sign} ${JSON.stringify(step)}`}</Text>;
  await render(
    draw({
      currentStep: 1,
      line: true,
      renderActive: drawAs('>'),
      renderComplete: drawAs('x'),
      renderIncomplete: drawAs('-'),
    }),
  );
  // The pattern keeps the markers, which start with a sign or an x, and drops the titles drawn
  // beside them.
  expect(getTexts().filter((text) => /^\W|^x/.test(text))).toEqual([
    'x "Bag"',
    '> {"id":2,"name":"Shipping"}',
    '- {"id":3,"name":"Payment"}',
  ]);
});
