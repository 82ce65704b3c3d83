import { connectApp } from '@services/testing/connectApp';
import { act } from '@testing-library/react-native';
import { makeModal } from '@/navigation/modals/modalTypes';
import { dismissAllModals, showModal } from '@/navigation/modals/showModal';
import { openApp, wait } from '@/navigation/testing/app';
import { waitForModalHostToClose } from './waitForModalHostToClose';

jest.useFakeTimers();
connectApp();

const Empty = makeModal(() => null);

const openModal = () => act(async () => void showModal(Empty));
const closeModals = () => act(async () => dismissAllModals());

/** Returns how many seconds the wait takes while `duringWait` runs, rounded up to tenths. */
async function measureWait(duringWait: () => Promise<void> = async () => {}): Promise<number> {
  const start = Date.now();
  let end = Number.NaN;
  waitForModalHostToClose().then(() => {
    end = Date.now();
  });
  await duringWait();
  await wait(5000);
  return Math.ceil((end - start) / 100) / 10;
}

test('does not wait if no navigator is rendered', async () => {
  expect(await measureWait()).toBeLessThanOrEqual(0.1);
});

test('waits until the modal has closed, even if another one replaces it, and at most three seconds', async () => {
  await openApp();
  expect(await measureWait()).toBe(0.1);
  await openModal();
  const replaceThenClose = async () => {
    await wait(1000);
    await closeModals();
    await openModal();
    await wait(500);
    await closeModals();
  };
  expect(await measureWait(replaceThenClose)).toBeCloseTo(1.7, 0);
  await openModal();
  expect(await measureWait()).toBeCloseTo(3, 0);
});
