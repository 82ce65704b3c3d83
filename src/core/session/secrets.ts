import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/secureStorage';
import type { SecureStorage } from '@platform/secureStorage.types';
import { logInfo } from '@/core/logging/console';
import { getSession, SessionOver } from './session';

/**
 * Keeps in memory what can't be written, on a device that is full or whose owner lets the app keep nothing. An older value
 * does not outlive it.
 */
function withMemory(storage: SecureStorage): SecureStorage {
  const unwritten = new Map<string, string>();
  return {
    ...storage,
    get: async (key) => unwritten.get(key) ?? storage.get(key),
    async set(key, value) {
      unwritten.delete(key);
      try {
        await storage.set(key, value);
      } catch (error) {
        logInfo(error);
        unwritten.set(key, value);
        await storage.remove(key).catch(logInfo);
      }
    },
    async remove(key) {
      unwritten.delete(key);
      await storage.remove(key);
    },
  };
}

type Task<T> = (storage: SecureStorage) => Promise<T>;

/**
 * What the device keeps secret for a customer. One task at a time has it, in the order in which they were asked for, so
 * that what is written last stays.
 */
export function openSecrets(service: string) {
  const storage = withMemory(secureStorage(service));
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
