import { changeFavoriteBrands } from '@/backend/loyalty/customer/changeFavoriteBrands';
import { requestCustomerUpdate, updateCustomer } from '@/backend/loyalty/customer/updateCustomer';
import { getPendingValues } from '@/core/changes/sendAndVerify';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logRequest } from '@/core/logging/logRequest';
import { perSession } from '@/core/session/session';
import { getAge } from '@/core/utilities/timing';
import {
  type AnswersChange,
  getStyleQuizAnswersFromVoskCustomer,
  matchesAnswers,
  type StyleQuizAnswers,
} from '@/reports/attributes/styleQuiz';
import { store } from '@/state/store';

/*
 * The changes of the member's record that forms save: birthday, style quiz and phone number. Those of favorite brands
 * and linked accounts are in `src/backend/loyalty/customer/`.
 */

type Consent = 'SUBSCRIBED' | 'UNSUBSCRIBED';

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

/** How long the shop takes to receive a phone number and a consent from the back-end. */
const CONTACT_DELAY_MS = ONE_MINUTE_IN_MS;

const getContactState = perSession(() => ({ savedAt: 0 }));

/** Returns whether the shop already has the back-end's phone number and consent. */
export const hasShopReceivedSmsContact = (): boolean => getAge(getContactState().savedAt) > CONTACT_DELAY_MS;

/** Shows the contact that the back-end has saved. */
function cacheContact(phoneNumber: string | null, consent?: Consent): void {
  getContactState().savedAt = Date.now();
  if (consent || !phoneNumber) setSmsMarketingOverride(consent === 'SUBSCRIBED');
  store.dispatch({
    type: 'account/changed',
    changes: { phoneNumber: phoneNumber ? { phoneNumber } : null },
  });
}

const SMS_CONTACT = 'SMS contact';

const isContact = g.object({
  phoneNumber: g.string().nullable(),
  smsMarketingConsentState: g.literal('SUBSCRIBED', 'UNSUBSCRIBED').optional(),
});

export type PendingContact = { phoneNumber?: string; smsMarketingConsentState?: Consent };

/** Returns the last sent contact, while its outcome is unknown. Without a number, it was to be removed. */
export function getPendingContact(): PendingContact | undefined {
  const values = getPendingValues(SMS_CONTACT);
  return isContact(values) ? { ...values, phoneNumber: values.phoneNumber ?? undefined } : undefined;
}

/** Saves the phone number, or removes it with `null`. Without a consent, the stored one stays as it is. */
export const updateVoskCustomerSmsContact = (
  phoneNumber: string | null,
  smsMarketingConsentState?: Consent,
  pressedAt?: number,
) =>
  logRequest(
    'updateVoskCustomerSmsContact',
    'LOYALTY_UPDATE_VOSK_CUSTOMER_SMS_CONTACT',
    updateCustomer({
      changeKey: SMS_CONTACT,
      values: { phoneNumber, smsMarketingConsentState },
      pressedAt,
      async send() {
        const response = await requestCustomerUpdate({ phoneNumber, smsMarketingConsentState });
        if (response?.customerUpdate) cacheContact(phoneNumber, smsMarketingConsentState);
        return response;
      },
    }),
    { phoneNumber, smsMarketingConsentState },
  );

/** Stores the consent that was just submitted; without a value, removes it. Forms show it until the shop does. */
export function setSmsMarketingOverride(isSubscribed?: boolean): void {
  store.dispatch({ type: 'loyalty/smsConsentSubmitted', isSubscribed });
}
