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
  /** Tells by the record whether it was made. What the record doesn't show is sent once more when its answer is lost. */
  isMadeIn?: (customer: VoskCustomer) => boolean;
};

/** Changes the customer's own record, and lets all that shows them follow. An answer may lack what the record is now. */
export async function updateCustomer({ isMadeIn, send, thing }: Update): Promise<VoskCustomer | null> {
  const customer = await makeChange<VoskCustomer | null>({
    thing,
    async send() {
      const answer = await send(await openProgram());
      const answered = answer?.customerUpdate?.customer;
      // Without the record, an answer says too little where the record can be read.
      return isMadeIn ? (answered ?? undefined) : answered;
    },
    read:
      isMadeIn &&
      (async () => {
        const held = await readCustomer();
        return isMadeIn(held) ? held : undefined;
      }),
  });
  keepCustomer(customer).catch(logError);
  return customer;
}
