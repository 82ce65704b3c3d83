import { getPendingValues } from '@/core/changes/sendAndVerify';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logRequest } from '@/core/logging/logRequest';
import { perSession } from '@/core/session/session';
import { getAge } from '@/core/utilities/timing';
import { store } from '@/state/store';
import { requestCustomerUpdate, updateCustomer } from './customer';

/* The member's phone number, and their consent to text messages. */

type Consent = 'SUBSCRIBED' | 'UNSUBSCRIBED';

/** How long the shop takes to receive a phone number and a consent from the back-end. */
const CONTACT_DELAY_MS = ONE_MINUTE_IN_MS;

const getContactState = perSession(() => ({ savedAt: 0 }));

/** Returns whether the shop already has the back-end's phone number and consent. */
export const hasShopReceivedSmsContact = (): boolean => getAge(getContactState().savedAt) > CONTACT_DELAY_MS;

/** Shows the contact that the back-end has saved, until the shop has received it. */
function cacheContact(phoneNumber: string | null, marketingState?: Consent): void {
  getContactState().savedAt = Date.now();
  store.dispatch({
    type: 'account/changed',
    changes: { phoneNumber: phoneNumber ? { phoneNumber, marketingState } : null },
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
        const update = await requestCustomerUpdate({ phoneNumber, smsMarketingConsentState });
        if (update) cacheContact(phoneNumber, smsMarketingConsentState);
        return update;
      },
    }),
    { phoneNumber, smsMarketingConsentState },
  );
