import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PortalHost } from '@/navigation/home/Portal';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { ModalProvider, useOverlayModals } from './ModalProvider';

jest.mock('@platform/controls/pressGuard', () => ({ blockAccidentalPresses: jest.fn() }));

const Question = makeModal(({ name, resolve, reject }: ModalControls<string> & { name: string }) => (
  <>
    <Text onPress={() => resolve('yes')}>{`${name} yes`}</Text>
    <Text onPress={reject}>{`${name} no`}</Text>
  </>
));

const handleAnswer = jest.fn();

function Page() {
  const { showModal } = useOverlayModals();
  const ask = (name: string) => {
    showModal(Question, { name }).then((answer) => handleAnswer(name, answer));
  };
  return ['first', 'second', 'third'].map((name) => (
    <Text key={name} onPress={() => ask(name)}>{`Ask ${name}`}</Text>
  ));
}

test('overlay modals always resolve, and a quick second tap does not reach the screen under them', async () => {
  await render(
    <ModalProvider>
      <Page />
      <PortalHost />
    </ModalProvider>,
  );
  for (const name of ['first', 'second', 'third']) await fireEvent.press(screen.getByText(`Ask ${name}`));
  jest.mocked(blockAccidentalPresses).mockClear();
  await fireEvent.press(screen.getByText('third yes'));
  expect(blockAccidentalPresses).toHaveBeenCalled();
  await fireEvent.press(screen.getByText('second no'));
  await fireEvent.press(screen.getByTestId('overlay-backdrop'));
  expect(handleAnswer.mock.calls).toEqual([
    ['third', 'yes'],
    ['second', undefined],
    ['first', undefined],
  ]);
  expect(screen.queryByText('first yes')).toBeNull();
});
