import { openProgram } from '@/backend/loyalty/openProgram';
import { makeChange } from '@/backend/makeChange';
import { watchChanges } from '@/core/changes/watchChanges';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { keepCustomer } from './keepCustomer';
import { readCustomer } from './readCustomer';

type Program = Awaited<ReturnType<typeof openProgram>>;

type Update = {
  thing: string;
  send: (program: Program) => ReturnType<Program['updateCustomer']>;
  /** Whether the member's record shows the change. Left out for what it never shows. */
  isMadeIn?: (customer: VoskCustomer) => boolean;
  values?: object;
  pressedAt?: number;
};

/** Changes the member's record and puts it into the cache. The response may lack the record. */
export function updateCustomer({ isMadeIn, send, ...change }: Update): Promise<VoskCustomer | null> {
  return makeChange<VoskCustomer | null>({
    ...change,
    async send() {
      const hasChanged = watchChanges();
      const answer = await send(await openProgram());
      const answered = answer?.customerUpdate?.customer;
      // Kept here, since a late response finds nobody waiting for it.
      keepCustomer(answered, hasChanged).catch(logError);
      // After a response without the record, the outcome is read from the record, if that shows it.
      return isMadeIn ? (answered ?? undefined) : answered;
    },
    async read() {
      const hasChanged = watchChanges();
      const held = await readCustomer();
      keepCustomer(held, hasChanged).catch(logError);
      return isMadeIn?.(held) ? held : undefined;
    },
  });
}
