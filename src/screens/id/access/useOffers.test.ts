/*
 * Runs both offer hooks against the connected test app and moves the service time up to an offer's
 * end, to check that the offer then leaves both lists. The store hand-over, sign-in and account
 * fetch come before the hooks run.
 */
import { connectApp } from '@services/testing/connectApp';
import { signInToApp } from '@services/testing/signInToApp';
import { runHook } from '@tests/harness/runHook';
import { exclusiveAccessQuery } from '@/backend/loyalty/queries/accessOffers';
import { serviceLead } from '@/core/dates/serviceTime';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { handOverStore } from '@/shell/launch/handOverStore';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { store } from '@/state/store';
import type { AccessOffer } from './accessOffer';
import { useFirstOffers, useOffers } from './useOffers';

const running = connectApp();

test('an open offer leaves the lists at its end, by the services’ time', async () => {
  handOverStore(store);
  await signInToApp(running, 'june@corla.test');
  await fetchAccount(store.dispatch);
  await running.setValue('offersAhead', 1);
  const lists = runHook(() => [
    infiniteDataToData(useOffers(exclusiveAccessQuery).data, getNodes),
    getNodes<AccessOffer>(useFirstOffers().data?.exclusiveAccessOffers),
  ]);
  // Counts matches in each list, so `[1, 1]` also rules out duplicates.
  const countOf = (id: string) =>
    lists.getCurrent().map((offers) => offers?.filter((offer) => offer.id === id).length);
  const [offers = []] = await lists.until((shown) => shown.every((list) => list?.length));
  // Picks the offer that ends soonest, so that moving the time to its end removes no offer with a
  // later one.
  const [first] = offers.toSorted(
    (one, other) => Date.parse(one.expiresAt ?? '') - Date.parse(other.expiresAt ?? ''),
  );
  if (!first?.expiresAt) throw new Error('No offer ends.');
  expect(countOf(first.id)).toEqual([1, 1]);

  const left = Date.parse(first.expiresAt) - Date.now();
  // One hour before the end, the offer must still be in both lists.
  serviceLead.setState(left - 3_600_000);
  expect(countOf(first.id)).toEqual([1, 1]);
  serviceLead.setState(left);
  await lists.until(() => countOf(first.id).every((count) => count === 0));
  expect(lists.getCurrent()[0]).toHaveLength(offers.length - 1);
  lists.close();
});
