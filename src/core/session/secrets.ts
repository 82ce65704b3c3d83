import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/secureStorage';
import type { SecureStorage } from '@platform/secureStorage.types';
import { getSession, SessionOver } from './session';

type Task<T> = (storage: SecureStorage) => Promise<T>;

/**
 * What the device keeps secret for a customer. One task at a time has it, in the order in which they were asked for, so
 * that what is written last stays.
 */
export function openSecrets(service: string) {
  const storage = secureStorage(service);
  const inOrder = <T>(task: Task<T>) => runExclusive(`secrets/${service}`, () => task(storage));
  return {
    /** For the customer of this moment: nothing is read or written once they have gone. */
    use<T>(task: Task<T>): Promise<T> {
      const session = getSession();
      return session.during(
        inOrder(async () => {
          if (session.isOver) throw new SessionOver();
          return task(storage);
        }),
      );
    },
    /** Takes away what a customer leaves; whoever comes next waits for it. */
    clear: inOrder,
  };
}
