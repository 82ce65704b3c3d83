import { renewToken } from '@/backend/client/accessToken';
import { PROPAGATION_DELAY_MS } from '@/backend/sendVoskMutation';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { PRESS_TIMEOUT_MS, queueChange } from '@/core/changes/queueChange';
import { getPendingValues } from '@/core/changes/sendAndVerify';
import { logRequest } from '@/core/logging/logRequest';
import { perSession, SessionOverError } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import {
  type AnswersChange,
  getFavoriteBrands,
  getStyleQuizAnswersFromVoskCustomer,
  matchesAnswers,
  type StyleQuizAnswers,
} from '@/reports/attributes/styleQuiz';
import { defineQuery } from '@/state/query/defineQuery';
import { requestCustomer, requestCustomerUpdate, updateCustomer, voskCustomerQuery } from './customer';

/* The member's favorite brands, and their other answers to the style quiz. */

type Brands = readonly string[];

/** Adds brands to a list, or removes them. It must not change the other brands, and must be idempotent. */
type BrandsChange = (brands: Brands) => Brands;

const saveBrands = (preferredBrands: Brands) => requestCustomerUpdate({ preferredBrands });

type RecentChanges = { changes: Set<BrandsChange>; response?: VoskCustomer | null };

/** Pending changes, and those of the last second, which the back-end may not return yet; and the last response. */
const getRecent = perSession<RecentChanges>(() => ({ changes: new Set() }));

/**
 * The member's current record. A response that arrives after the timeout is reused by the next press, until a change
 * has ended.
 */
const freshCustomerQuery = defineQuery(() => ({
  key: ['vosk', 'present-customer'],
  fetch: () => hedgeRequest(requestCustomer),
  staleTime: PRESS_TIMEOUT_MS,
}));

function trackChange<T>(change: BrandsChange, request: Promise<T>): Promise<T> {
  const { changes } = getRecent();
  const end = () => changes.delete(change);
  changes.add(change);
  request.then(() => delay(PROPAGATION_DELAY_MS)).then(end, end);
  const invalidate = () => void freshCustomerQuery().invalidate();
  request.then(invalidate, invalidate);
  return request;
}

/** Saves the list, alone or together with other fields of the member's record. */
type BrandsUpdate = {
  save: typeof saveBrands;
  isSaved: (customer: VoskCustomer) => boolean;
  values?: object;
};

const BRANDS = 'favorite brands';

/** Returns the last sent answers of the style quiz while their outcome is unknown. */
export const getPendingAnswers = (): StyleQuizAnswers => getPendingValues(BRANDS) ?? {};

/**
 * Changes a member's favorite brands. The back-end saves them as a whole, so each change is applied to its current
 * list, which another device may have changed.
 */
export const changeFavoriteBrands = (
  change: BrandsChange,
  getBrandsUpdate: (current: VoskCustomer) => BrandsUpdate = () => ({
    save: saveBrands,
    isSaved: () => true,
  }),
): Promise<VoskCustomer | null> => {
  const pressedAt = performance.now();
  return queueChange("the changes of a customer's favorite brands", async (withinTimeout) => {
    await renewToken(withinTimeout);
    const current = await withinTimeout(freshCustomerQuery().fetch({ refetch: 'always' }));
    if (!current) throw new SessionOverError();
    const recent = getRecent();
    const brands = [...recent.changes, change].reduce<Brands>(
      (list, apply) => apply(list),
      getFavoriteBrands(current),
    );
    const { isSaved, save, values } = getBrandsUpdate(recent.response ?? current);
    const isSavedIn = (customer?: VoskCustomer | null): boolean =>
      customer?.preferredBrands?.join() === brands.join() && isSaved(customer);
    // An earlier press may have made the change late. The app's own record shows it at once, the back-end after a
    // second.
    if (!getPendingValues(BRANDS) && isSavedIn(current) && isSavedIn(voskCustomerQuery().read()))
      return current;
    const changed = await updateCustomer({
      changeKey: BRANDS,
      values: { ...values, brands },
      pressedAt,
      send: () => trackChange(change, save(brands)),
      isSavedIn,
    });
    recent.response = changed;
    void delay(PROPAGATION_DELAY_MS).then(() => {
      if (recent.response === changed) recent.response = undefined;
    });
    return changed;
  });
};

/** Saves the answers of the style quiz. With `change`, other devices' changes of these answers stay. */
export const updateVoskCustomerPreferences = (
  styleQuizAnswers: StyleQuizAnswers,
  change: AnswersChange = () => styleQuizAnswers,
) =>
  logRequest(
    'updateVoskCustomerPreferences',
    'LOYALTY_UPDATE_VOSK_CUSTOMER_PREFERENCES',
    changeFavoriteBrands(
      (brands) => change({ brands: [...brands] }).brands ?? brands,
      (current) => {
        const responses = change(getStyleQuizAnswersFromVoskCustomer(current) ?? {});
        return {
          values: responses,
          save: (brands) =>
            requestCustomerUpdate({
              clothingLines: responses.clothingLines,
              interests: responses.interests,
              preferredApparelSize: responses.topSize,
              preferredBrands: brands,
              preferredCategories: responses.categories,
              preferredPantsSize: responses.bottomSize,
              preferredShoesSize: responses.shoesSize,
              vendors: brands,
              preferenceQuizzCompleted: true,
              // Completing the quiz makes the customer a member.
              loyaltyProgramEnrolled: true,
            }),
          // If the member accepts the suggested answers, the only change is that the quiz was taken.
          isSaved: (customer) =>
            Boolean(customer.preferenceQuizzCompletedAt) &&
            matchesAnswers(customer, { ...responses, brands: undefined, vendors: undefined }),
        };
      },
    ),
    { styleQuizAnswers },
  );
