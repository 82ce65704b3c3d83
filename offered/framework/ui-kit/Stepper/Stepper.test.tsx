import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { StatelessStepper } from './StatelessStepper';
import { Stepper, type StepperProps } from './Stepper';

const getButton = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => userEvent.press(getButton(name));

/** Creates handlers that record their calls in order. */
function createListeners() {
  const calls: [string, number][] = [];
  const record = (name: string) => (count: number) => void calls.push([name, count]);
  return {
    calls,
    onChange: record('change'),
    onDecreaseButtonPress: record('decrease'),
    onIncreaseButtonPress: record('increase'),
  };
}

test('a stepper counts within its limits', async () => {
  const { calls, ...listeners } = createListeners();
  await render(<Stepper countLowerLimit={1} countUpperLimit={2} {...listeners} />);
  for (const name of ['Increase', 'Increase', 'Increase', 'Decrease', 'Decrease']) await press(name);
  expect(screen.getByText('1')).toBeOnTheScreen();
  expect(calls).toEqual([
    ['increase', 1],
    ['change', 1],
    ['increase', 2],
    ['change', 2],
    ['decrease', 1],
    ['change', 1],
  ]);
});

test("the caller's count stays until the caller sets another one, except 0", async () => {
  const onChange = jest.fn();
  await render(<Stepper count={1} onChange={onChange} />);
  expect(getButton('Increase')).toBeDisabled();
  await press('Decrease');
  await press('Decrease');
  expect(onChange.mock.calls).toEqual([[0], [0]]);
  expect(screen.getByText('1')).toBeOnTheScreen();
  await screen.rerender(<Stepper count={0} onChange={onChange} />);
  expect(screen.getByText('1')).toBeOnTheScreen();
});

const remove = { uri: 'remove' };
const decrease = { uri: 'decrease' };

test.each([
  [3, remove, true],
  [2, remove, false],
  [4, decrease, true],
])('at %d with a lower limit of 2, the decrease button shows %j', async (count, image, isEnabled) => {
  await render(
    <Stepper count={count} countLowerLimit={2} decreaseButtonImage={decrease} removeButtonImage={remove} />,
  );
  expect(getButton('Decrease')).toHaveProp('accessibilityState', { disabled: !isEnabled });
  expect(JSON.stringify(screen.toJSON())).toContain(JSON.stringify(image));
});

function EditableStepper(props: StepperProps) {
  const [count, setCount] = useState(4);
  return <Stepper {...props} count={count} editable onChange={setCount} prefix="Qty" />;
}

test('a count can be typed after its prefix', async () => {
  await render(<EditableStepper countUpperLimit={20} />);
  await fireEvent.changeText(screen.getByDisplayValue('Qty 4'), 'Qty 12');
  await fireEvent.changeText(screen.getByDisplayValue('Qty 12'), 'Qty ');
  await fireEvent.changeText(screen.getByDisplayValue('Qty 12'), 'Qty 123');
  expect(screen.getByDisplayValue('Qty 20')).toBeOnTheScreen();
});

test('the caller can render the buttons and the count, and must then enforce the limits', async () => {
  const renderButton = (name: string) => (count: number, onPress: () => void) => (
    <Text accessibilityRole="button" onPress={onPress}>{`${name} ${count}`}</Text>
  );
  await render(
    <Stepper
      renderDecreaseButton={renderButton('less than')}
      renderIncreaseButton={renderButton('more than')}
      renderText={(text, _style, count) => <Text>{`${text}, that is ${count}`}</Text>}
    />,
  );
  await press('less than 0');
  await press('less than -1');
  await press('more than -2');
  expect(screen.getByText('-1, that is -1')).toBeOnTheScreen();
});

test.each<[number, [string, number][]]>([
  [
    2,
    [
      ['decrease', 1],
      ['change', 1],
      ['increase', 3],
      ['change', 3],
    ],
  ],
  [
    1,
    [
      ['increase', 2],
      ['change', 2],
    ],
  ],
  [0, []],
])('a stateless stepper reports the right counts at %d', async (count, expected) => {
  const { calls, ...listeners } = createListeners();
  await render(<StatelessStepper count={count} countUpperLimit={5} prefix="Qty" {...listeners} />);
  await press('Decrease');
  await press('Increase');
  expect(calls).toEqual(expected);
  expect(screen.getByText(`Qty ${count}`)).toBeOnTheScreen();
});
