import { delay } from '@/core/utilities/timing';
import { navigationRef } from '@/navigation/navigationRef';

const TIMEOUT_MS = 3000;

/** The number of consecutive checks that must find another screen, since one may appear briefly between two modals. */
const CHECKS = 2;

async function waitForOtherScreen(): Promise<void> {
  const deadline = performance.now() + TIMEOUT_MS;
  let checks = 0;
  while (performance.now() <= deadline && navigationRef.isReady()) {
    const isOpen = navigationRef.getCurrentRoute()?.name === 'ModalHost';
    checks = isOpen ? 0 : checks + 1;
    if (checks === CHECKS) return;
    await delay(isOpen ? 100 : 50);
  }
}

/** Waits until the visible modal has closed, since a modal that opens before that would close with it. */
export async function waitForModalHostToClose(): Promise<void> {
  await waitForOtherScreen();
  // Lets work that the navigation has scheduled run first.
  await delay(0);
}
