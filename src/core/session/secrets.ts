import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/storage/secureStorage';
import type { SecureStorage } from '@platform/storage/secureStorage.types';
import { logInfo } from '@/core/logging/console';
import { getSession, SessionOverError } from './session';

/**
 * Stores a secret in memory if the device can't store it, for instance because it is full. The older stored value is
 * removed.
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
 * The customer's secrets on the device. Tasks run one at a time, in the order in which they were started, so that the
 * last written value stays.
 */
export function openSecrets(service: string) {
  const storage = withMemory(secureStorage(service));
  const inOrder = <T>(task: Task<T>) => runExclusive(`secrets/${service}`, () => task(storage));
  return {
    /** Runs a task for the current customer. Rejects if that customer has left. */
    use<T>(task: Task<T>): Promise<T> {
      const session = getSession();
      return session.during(
        inOrder(async () => {
          if (session.isOver) throw new SessionOverError();
          return task(storage);
        }),
      );
    },
    /** Runs a task that clears up after a customer; tasks of the next customer wait for it. */
    clear: inOrder,
  };
}
