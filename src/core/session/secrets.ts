import { runExclusive } from '@framework/storage/runExclusive';
import { secureStorage } from '@platform/storage/secureStorage';
import type { SecureStorage } from '@platform/storage/secureStorage.types';
import { logInfo } from '@/core/logging/console';
import { getSession, SessionOverError } from './session';

/**
 * Falls back to memory if the device can't store a secret, for instance because it is full. The previous stored value
 * is removed.
 */
function withMemoryFallback(storage: SecureStorage): SecureStorage {
  const memoryValues = new Map<string, string>();
  return {
    ...storage,
    get: async (key) => memoryValues.get(key) ?? storage.get(key),
    async set(key, value) {
      memoryValues.delete(key);
      try {
        await storage.set(key, value);
      } catch (error) {
        logInfo(error);
        memoryValues.set(key, value);
        await storage.remove(key).catch(logInfo);
      }
    },
    async remove(key) {
      memoryValues.delete(key);
      await storage.remove(key);
    },
  };
}

type Task<T> = (storage: SecureStorage) => Promise<T>;

/**
 * Returns access to the customer's secrets on the device. Tasks run one at a time in the order of their calls, so that
 * the last written value stays.
 */
export function openSecrets(service: string) {
  const storage = withMemoryFallback(secureStorage(service));
  const enqueue = <T>(task: Task<T>) => runExclusive(`secrets/${service}`, () => task(storage));
  return {
    /** Runs a task for the current customer. Rejects if they have signed out. */
    use<T>(task: Task<T>): Promise<T> {
      const session = getSession();
      return session.during(
        enqueue(async () => {
          if (session.isOver) throw new SessionOverError();
          return task(storage);
        }),
      );
    },
    /** Runs a task that clears up after a customer; tasks of the next customer wait for it. */
    clear: enqueue,
  };
}
