import { useDispatch } from 'react-redux';
import type { VoskCustomer } from '@/backend/records/records.generated';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { type FetchOptions, fetchQuery } from '@/state/query/fetchQuery';
import { useCustomQuery } from '@/state/query/useCustomQuery';
import { getStoredZone } from './storedZone';
import { watchSignOut } from './watchSignOut';

/** The customer as the loyalty back-end knows them. */

const KEY = ['vosk', 'customer'];

/** The answer, and what to tell the other services of its customer. */
async function readCustomer() {
  const assertSignedIn = watchSignOut();
  const { loyaltyDataSourcePromise } = await import('@/backend/loyalty/loyaltyDataSource');
  const answer = await (await loyaltyDataSourcePromise).getCurrentCustomer();
  assertSignedIn();
  return answer;
}

async function introduce(customer: VoskCustomer): Promise<void> {
  const { initVoskCustomer } = await import('./initVoskCustomer');
  await initVoskCustomer(customer);
}

/** The store that they are in shows at once, not only when they next enter one. */
async function restoreZone(dispatch: Dispatch): Promise<void> {
  const zone = await getStoredZone();
  if (zone) setStoreFlag(dispatch, 'lastZoneInfo', zone);
}

async function readAndWelcome(dispatch: Dispatch) {
  const answer = await readCustomer();
  const customer = answer.data;
  if (!customer) return null;
  const known = queryClient.getQueryData<VoskCustomer>(KEY);
  if (known?.id !== customer.id) {
    await introduce(customer);
    if (!customer.preferenceQuizzCompletedAt) setStoreFlag(dispatch, 'showOnboardingStyleQuiz', true);
    restoreZone(dispatch).catch(logError);
  }
  return answer;
}

/** A customer who is new to the app is also made known to the services outside. */
export function useVoskCustomerQuery({ enabled }: { enabled?: boolean } = {}) {
  const dispatch = useDispatch();
  return useCustomQuery<VoskCustomer>(KEY, () => readAndWelcome(dispatch), { enabled, retry: 3 });
}

async function readAndIntroduce() {
  const answer = await readCustomer();
  if (!answer.data) return null;
  await introduce(answer.data);
  return answer;
}

/** For code outside the screens. Every customer that is fetched is made known anew. */
export const fetchVoskCustomer = (options?: Pick<FetchOptions<VoskCustomer>, 'refetch'>) =>
  fetchQuery<VoskCustomer>(KEY, readAndIntroduce, options);
