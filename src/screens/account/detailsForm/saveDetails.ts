import { getBirthdate } from '@/components/forms/birthday';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { getSmsMarketingConsentStateForSubmit } from '@/components/forms/presets';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { Refusal } from '@/core/changes/Refusal';
import { takeTurn } from '@/core/changes/takeTurn';
import { perSession, SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import {
  keepContact,
  refreshAccount,
  updateCustomerProfile,
  updateEmailMarketingSubscription,
} from '@/customer/account/profile';
import { updateVoskCustomerBirthday, updateVoskCustomerSmsContact } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { type CustomerAccount, hasSignedUp } from '@/records/shop/CustomerAccount';
import { accountSelector } from '@/state/selectors/account';
import { isSmsSubscribedSelector } from '@/state/selectors/loyalty';
import { store } from '@/state/store';
import type { Details, DetailsField } from './detailsSchema';

type Change = {
  /** The record that the form showed. */
  account: CustomerAccount;
  /** Whether the form has the switch for SMS messages, and their terms. */
  asksForSms: boolean;
  /** The birthday on record, written as in the form. */
  storedBirthday: string;
  values: Details;
  /** The choice about SMS messages, if the member has made one in this form. */
  wantsSms?: boolean;
};

/** Shows a failure at the field that was not saved, so that the shopper can clear the field and go on without it. */
async function saveField(field: DetailsField, saving: Promise<unknown>): Promise<void> {
  try {
    await saving;
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    const reason = error instanceof NoAnswer ? error.reason : i18n.string(keys.errors.unknown);
    throw new Refusal(reason, { [field]: reason });
  }
}

type Sent = 'names' | 'phone' | 'SMS consent';

/** The details that the services may have otherwise than the app: even an attempt that fails may have reached them. */
const getDoubts = perSession(() => new Set<Sent>());

/** Sends a change. What is in it stays in doubt until the service has confirmed it. */
async function send(change: () => Promise<unknown>, ...sent: Sent[]): Promise<void> {
  const doubts = getDoubts();
  for (const detail of sent) doubts.add(detail);
  await change();
  for (const detail of sent) doubts.delete(detail);
}

const getPhone = (account?: CustomerAccount) => account?.phoneNumber?.phoneNumber ?? undefined;

/**
 * Saves the phone number, and the member's consent to SMS messages. They are sent together, so whichever was not changed
 * here is taken from the record as it is now: another device or the web shop may have changed it.
 */
async function savePhone(
  dispatch: Dispatch,
  { account, asksForSms, values, wantsSms }: Change,
): Promise<void> {
  const doubts = getDoubts();
  const typed = getE164PhoneNumber(values.phone);
  const isChanged = typed !== getPhone(account) || doubts.has('phone');
  if (!isChanged && (wantsSms === undefined || !typed)) return;
  await takeTurn('phone number', (inTime) => inTime(refreshAccount(dispatch)));
  const state = store.getState();
  const stored = getPhone(accountSelector(state));
  const phone = isChanged ? typed : stored;
  // A member who removes the number is first unsubscribed under the stored one.
  const contact = phone ?? stored;
  const isNew = contact !== stored || doubts.has('phone');
  const isSubscribed = isSmsSubscribedSelector(state);
  // A consent counts for the number that it was given for. A new one gets it only where the form shows the terms.
  const isConsented = wantsSms ?? (isSubscribed && phone !== undefined && (asksForSms || !isNew));
  // One in doubt is always sent.
  const isDue = doubts.has('SMS consent') || (isNew && (isConsented || !asksForSms));
  const known = isDue ? !isConsented : isSubscribed;
  const consent = getSmsMarketingConsentStateForSubmit(contact, isConsented, known);
  if (contact && (consent || (phone && isNew))) {
    const update = () => updateVoskCustomerSmsContact(dispatch, contact, consent);
    await (consent ? send(update, 'phone', 'SMS consent') : send(update, 'phone'));
  }
  if (contact && !phone) await send(() => updateVoskCustomerSmsContact(dispatch, null), 'phone');
  keepContact(dispatch, account.id, isConsented, phone);
}

async function saveBirthday(dispatch: Dispatch, { storedBirthday, values }: Change): Promise<void> {
  const { birthday } = values;
  if (birthday === '' || birthday === storedBirthday) return;
  await updateVoskCustomerBirthday(dispatch, getBirthdate(birthday));
}

/** A name that was not changed here is not sent: the member may have changed it on the web site. */
async function saveNames(dispatch: Dispatch, { account, values }: Change): Promise<void> {
  const { firstName, lastName } = values;
  const isInDoubt = getDoubts().has('names');
  const changed = {
    ...((isInDoubt || firstName !== account.firstName) && { firstName }),
    ...((isInDoubt || lastName !== account.lastName) && { lastName }),
  };
  if (Object.keys(changed).length === 0) return;
  await send(() => updateCustomerProfile(dispatch, { id: account.id, ...changed }), 'names');
}

/** Sends the changed details to the services that keep them. After a failure, the next press sends the unsaved ones. */
export async function saveDetails(dispatch: Dispatch, change: Change): Promise<void> {
  await saveField('phone', savePhone(dispatch, change));
  await saveField('birthday', saveBirthday(dispatch, change));
  await saveNames(dispatch, change);
}

type NewMember = Change & { wantsNewsletter: boolean };

async function saveNewsletter(dispatch: Dispatch, { account, wantsNewsletter }: NewMember): Promise<void> {
  if (wantsNewsletter === hasSignedUp(account.emailAddress)) return;
  await updateEmailMarketingSubscription(dispatch, wantsNewsletter);
}

/**
 * Saves the details of a new member, the names first: with them the member is in, and no later failure keeps them out.
 * They are told of it, and can change those details in the settings.
 */
export async function saveNewMember(dispatch: Dispatch, member: NewMember): Promise<void> {
  await saveNames(dispatch, member);
  let isComplete = true;
  for (const save of [savePhone, saveBirthday, saveNewsletter]) {
    await save(dispatch, member).catch((error) => {
      if (error instanceof SessionOver) throw error;
      isComplete = false;
    });
  }
  if (!isComplete) throw new Refusal(i18n.string(keys.createAccountForm.partlySaved));
}
