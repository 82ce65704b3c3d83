import { openProgram } from '@/backend/loyalty/openProgram';
import { makeChange } from '@/backend/makeChange';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { keepCustomer } from './keepCustomer';
import { readCustomer } from './readCustomer';

type Program = Awaited<ReturnType<typeof openProgram>>;

type Update = {
  thing: string;
  send: (program: Program) => ReturnType<Program['updateCustomer']>;
  /**
   * Tells from the member's record whether the change was made. Without it, a change whose answer is lost is sent
   * again.
   */
  isMadeIn?: (customer: VoskCustomer) => boolean;
};

/** Changes the member's record and puts it into the cache. The answer may lack the record. */
export function updateCustomer({ isMadeIn, send, thing }: Update): Promise<VoskCustomer | null> {
  const keep = (customer?: VoskCustomer | null) => void keepCustomer(customer).catch(logError);
  return makeChange<VoskCustomer | null>({
    thing,
    async send() {
      const answer = await send(await openProgram());
      const answered = answer?.customerUpdate?.customer;
      // Kept here, since a late answer finds nobody waiting for it.
      keep(answered);
      // An answer without the record leaves the outcome open, if the record can be read instead.
      return isMadeIn ? (answered ?? undefined) : answered;
    },
    read:
      isMadeIn &&
      (async () => {
        const held = await readCustomer();
        keep(held);
        return isMadeIn(held) ? held : undefined;
      }),
  });
}
