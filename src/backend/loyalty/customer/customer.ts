import { requestVosk } from '@/backend/client/requestVosk';
import { sendVoskMutation } from '@/backend/sendVoskMutation';
import { createChangeDetector, type HasChanged } from '@/core/changes/createChangeDetector';
import type { Change } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { logRequest } from '@/core/logging/logRequest';
import { duringSession, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerUpdateInput } from '@/records/loyalty/schema.generated';
import { restoreZone } from '@/reports/geofencing/storedZone';
import { defineQuery, type RefetchMode, useDefinedQuery } from '@/state/query/defineQuery';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { MissingDataError } from '@/state/query/queryResponse';
import { currentCustomerQuery, customerUpdateMutation, mergeRequestMutation } from './customer.documents';

/*
 * The signed-in member's record at the loyalty back-end. `preferences.ts` changes its brands and sizes, and
 * `smsContact.ts` its phone number.
 */

export async function requestCustomer(): Promise<VoskCustomer> {
  const response = await requestVosk(currentCustomerQuery);
  if (!response?.currentCustomer) throw new MissingDataError();
  return response.currentCustomer;
}

/** The serialized member record that was last sent to the outside services, such as analytics. */
const getIdentified = perSession<{ record?: string }>(() => ({}));

/**
 * Sends the member to the outside services, unless they have the same record: points and tier change. Never rejects: a
 * service that can't be reached must not disturb the app.
 */
async function identifyCustomer(customer: VoskCustomer): Promise<void> {
  const identified = getIdentified();
  const record = JSON.stringify(customer);
  if (identified.record === record) return;
  identified.record = record;
  try {
    const { introduceCustomer } = await duringSession(import('./outsideServices'));
    await introduceCustomer(customer);
  } catch (error) {
    identified.record = undefined;
    logSentryError(error, 'introduce-customer');
  }
}

/**
 * The signed-in member's record at the loyalty back-end. Each fetch also sends a new or changed record to the outside
 * services; `updateCustomer` only writes it to the cache. `request` replaces the function that loads it.
 */
export const voskCustomerQuery = defineQuery((request: typeof requestCustomer = requestCustomer) => ({
  key: ['vosk', 'customer'],
  async fetch(): Promise<VoskCustomer> {
    const customer = await request();
    void identifyCustomer(customer);
    if (customer.id !== voskCustomerQuery().read()?.id) restoreZone().catch(logError);
    return customer;
  },
  // The member's QR code is created from it, also while the phone is offline.
  gcTime: Number.POSITIVE_INFINITY,
  retry: 3,
}));

export const useVoskCustomerQuery = (options?: { enabled?: boolean }) =>
  useDefinedQuery(voskCustomerQuery(), options);

export const fetchVoskCustomer = (options?: { refetch?: RefetchMode }) => voskCustomerQuery().fetch(options);

/** Sends a change of the member's record. `updateCustomer` also checks its outcome. */
export const requestCustomerUpdate = async (input: CustomerUpdateInput) =>
  (await requestVosk(customerUpdateMutation, { input }))?.customerUpdate;

/**
 * Writes the member's changed record to the cache. If the response lacks it, or another change was made since this one
 * was sent, the record is refetched.
 */
function cacheCustomer(customer: VoskCustomer | null | undefined, hasChanged: HasChanged): void {
  const { queryKey, write } = voskCustomerQuery();
  if (customer?.id && !hasChanged(queryKey)) write(customer);
  else delayedInvalidateQueries(queryKey).catch(logError);
}

type Update = Omit<Change<VoskCustomer>, 'readOutcome' | 'send'> & {
  /** Returns the mutation's result, which may lack the record. */
  send: () => Promise<{ customer: VoskCustomer | null } | null | undefined>;
  /** Returns whether the member's record shows the change. Omitted if it never does. */
  isSavedIn?: (customer: VoskCustomer) => boolean;
};

/** Changes the member's record and writes it to the cache. */
export function updateCustomer({ isSavedIn, send, ...change }: Update): Promise<VoskCustomer | null> {
  return sendVoskMutation<VoskCustomer | null>({
    ...change,
    async send() {
      const hasChanged = createChangeDetector();
      const updated = (await send())?.customer;
      // Cached here, since the caller may have timed out.
      cacheCustomer(updated, hasChanged);
      // If the response lacks the record, `undefined` makes `sendVoskMutation` call `readOutcome`.
      return isSavedIn ? (updated ?? undefined) : updated;
    },
    async readOutcome() {
      const hasChanged = createChangeDetector();
      const current = await requestCustomer();
      cacheCustomer(current, hasChanged);
      return isSavedIn?.(current) ? current : undefined;
    },
  });
}

export const updateVoskCustomerBirthday = (birthdate: string, pressedAt?: number) =>
  logRequest(
    'updateCustomerBirthday',
    'LOYALTY_UPDATE_VOSK_CUSTOMER_BIRTHDAY',
    updateCustomer({
      changeKey: 'birthday',
      values: { birthday: birthdate },
      pressedAt,
      send: () => requestCustomerUpdate({ birthdate }),
      // The back-end only stores the day.
      isSavedIn: (customer) =>
        Boolean(customer.birthdate) && birthdate.startsWith(customer.birthdate?.slice(0, 10) ?? ''),
    }),
    { birthday: birthdate },
  );

/** Requests to merge the points of another account, given by its e-mail address. */
export const requestAccountLink = (secondaryEmail: string) =>
  updateCustomer({
    changeKey: `link to ${secondaryEmail}`,
    values: { secondaryEmail },
    isOneTime: true,
    send: async () => (await requestVosk(mergeRequestMutation, { input: { secondaryEmail } }))?.mergeRequest,
    isSavedIn: ({ mergeRequests }) =>
      Boolean(mergeRequests?.edges?.some(({ node }) => node?.mergedAccountEmail === secondaryEmail)),
  });
