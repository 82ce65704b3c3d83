import { startAttestation } from '@/core/network/appCheck';
import { keepCartCurrent } from '@/customer/cart/keepCartCurrent';
import { injectStore } from '@/shell/launch/injectStore';

/**
 * Starts the parts of the app that run beside its screens. Its reports of failures, which tests cause, are not printed.
 */
export async function runWithoutScreens(): Promise<void> {
  for (const method of ['error', 'info', 'log', 'warn'] as const) {
    jest.spyOn(console, method).mockImplementation();
  }
  await startAttestation();
  injectStore();
  keepCartCurrent();
}
