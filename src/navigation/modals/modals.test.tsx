import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getStacks, openApp, wait } from '@/navigation/testing/app';
import { pressBack } from '@/navigation/testing/browserWindow';
import { getVisibleScreen } from '@/navigation/testing/screens';
import { type ModalControls, makeModal } from './modalTypes';
import { dismissAllModals, showModal } from './showModal';

jest.useFakeTimers();

type Props = ModalControls<string> & { name: string };

const Question = makeModal(({ name, resolve, reject }: Props) => (
  <>
    <Text onPress={() => resolve(`${name} yes`)}>{`${name} yes`}</Text>
    <Text onPress={reject}>{`${name} no`}</Text>
  </>
));

const outcomes: string[] = [];
beforeEach(() => {
  outcomes.length = 0;
});

/** Opens a modal over the visible screen, and records how it ends. */
async function ask(name: string) {
  await act(async () => {
    showModal(Question, { name }).then(
      (response) => outcomes.push(`${name}: ${response}`),
      (error) => outcomes.push(`${name} failed: ${error?.message}`),
    );
  });
  await wait();
}

const press = async (label: string, times = 1) => {
  const button = screen.getByText(label, { includeHiddenElements: true });
  await act(async () => {
    for (let count = 0; count < times; count += 1) fireEvent.press(button, { nativeEvent: {} });
  });
  await wait();
};

test('a double tap resolves once and closes only the modal', async () => {
  await openApp({}, '/shop/PDP/abc');
  await ask('first');
  expect(getStacks().root).toBe('Home ModalHost');
  await press('first yes', 2);
  expect(outcomes).toEqual(['first: first yes']);
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome ShopPDP' });
});

test('a button whose handler gets the touch event rejects with an error, not with the event', async () => {
  await openApp();
  await ask('first');
  await press('first no');
  expect(outcomes).toEqual(['first failed: Modal rejected with a SyntheticEvent.']);
});

test("the system's back button closes a modal, which then resolves with undefined", async () => {
  await openApp();
  await ask('first');
  await act(pressBack);
  await wait();
  expect(getStacks().root).toBe('Home');
  expect(outcomes).toEqual(['first: undefined']);
});

test('modals can cover each other, and each has its own result', async () => {
  await openApp();
  await ask('first');
  await ask('second');
  expect(getStacks().root).toBe('Home ModalHost ModalHost');
  await press('first yes');
  expect(getStacks().root).toBe('Home ModalHost');
  expect(screen.getByText('second yes')).toBeVisible();
  await press('second yes');
  expect(outcomes).toEqual(['first: first yes', 'second: second yes']);
});

test('`dismissAllModals` closes all modals', async () => {
  await openApp({}, '/shop/PDP/abc');
  await ask('first');
  await ask('second');
  await act(async () => dismissAllModals());
  await wait();
  expect(outcomes).toEqual(['first: undefined', 'second: undefined']);
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome ShopPDP' });
});

test('opening another screen from a modal closes the modal', async () => {
  await openApp();
  await ask('first');
  await act(async () => getVisibleScreen().navigator.open('/shop'));
  await wait();
  expect(getStacks()).toEqual({ root: 'Home', tab: 'ShopHome' });
  expect(outcomes).toEqual(['first: undefined']);
});
