import { getBirthdate } from '@/components/forms/birthday';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { getSmsMarketingConsentStateForSubmit } from '@/components/forms/presets';
import { explainFailure } from '@/core/changes/explainFailure';
import { Refusal } from '@/core/changes/Refusal';
import { PATIENCE_MS, takeTurn } from '@/core/changes/takeTurn';
import { perSession, SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { delay } from '@/core/utilities/timing';
import { refreshAccount, updateCustomerProfile } from '@/customer/account/profile';
import { updateVoskCustomerBirthday, updateVoskCustomerSmsContact } from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountSelector } from '@/state/selectors/account';
import { isSmsSubscribedSelector } from '@/state/selectors/loyalty';
import { store } from '@/state/store';
import type { Details, DetailsField } from './detailsSchema';

export type Change = {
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
    const reason = explainFailure(error);
    throw new Refusal(reason, { [field]: reason });
  }
}

/** The last value sent of each detail, until its service has confirmed it: even a failed attempt may have reached it. */
const getDoubts = perSession(() => new Map<string, unknown>());

/** Whether a service may have a detail otherwise than the record. A late answer ends the doubt: it is in the record. */
function isInDoubt(detail: string, recorded: unknown): boolean {
  const doubts = getDoubts();
  return doubts.has(detail) && doubts.get(detail) !== recorded;
}

async function send(details: Readonly<Record<string, unknown>>, change: Promise<unknown>): Promise<void> {
  const doubts = getDoubts();
  for (const [detail, value] of Object.entries(details)) doubts.set(detail, value);
  await change;
  for (const detail of Object.keys(details)) doubts.delete(detail);
}

const getPhone = (account?: CustomerAccount) => account?.phoneNumber?.phoneNumber ?? undefined;

const getReading = perSession((): { recent?: Promise<unknown> } => ({}));

/** Reads the record anew. The answer also serves the next press if this one fails, for ten seconds. */
function readAnew(dispatch: Dispatch): Promise<unknown> {
  const memory = getReading();
  if (memory.recent) return memory.recent;
  const reading = refreshAccount(dispatch);
  const forget = () => {
    if (memory.recent === reading) memory.recent = undefined;
  };
  reading.then(() => delay(PATIENCE_MS)).then(forget, forget);
  memory.recent = reading;
  return reading;
}

/**
 * Saves the phone number, and the member's consent to SMS messages. They are sent together, so whichever was not changed
 * here is taken from the record as it is now: another device or the web shop may have changed it.
 */
export async function savePhone(
  dispatch: Dispatch,
  { account, asksForSms, values, wantsSms }: Change,
  pressedAt = performance.now(),
  /** The names of a new member, which are saved before the number. */
  first?: Promise<void>,
): Promise<void> {
  const typed = getE164PhoneNumber(values.phone);
  const shown = getPhone(account);
  const isChanged = typed !== shown || isInDoubt('phone', shown);
  if (!isChanged && (wantsSms === undefined || !typed)) return;
  await Promise.all([
    takeTurn('phone number', (inTime) => inTime(readAnew(dispatch)), undefined, pressedAt),
    first,
  ]);
  const state = store.getState();
  const stored = getPhone(accountSelector(state));
  const phone = isChanged ? typed : stored;
  if (wantsSms && !phone) throw new Refusal(i18n.string(keys.personalDetails.phoneNumberRequiredForSms));
  // A member who removes the number is first unsubscribed under the stored one.
  const contact = phone ?? stored;
  const isNew = contact !== stored || isInDoubt('phone', stored);
  const isSubscribed = isSmsSubscribedSelector(state);
  // A consent counts for the number that it was given for. A new one gets it only where the form shows the terms.
  const isConsented = wantsSms ?? (isSubscribed && phone !== undefined && (asksForSms || !isNew));
  // A consent always goes with a new number, for which the shop may have another one.
  const isDue = isNew || isInDoubt('SMS consent', isSubscribed);
  const known = isDue ? !isConsented : isSubscribed;
  const consent = getSmsMarketingConsentStateForSubmit(contact, isConsented, known);
  const update = (number: string | null) =>
    updateVoskCustomerSmsContact(dispatch, number, number ? consent : undefined, pressedAt);
  if (contact && consent) await send({ phone: contact, 'SMS consent': isConsented }, update(contact));
  if (contact && !phone) await send({ phone }, update(null));
  getReading().recent = undefined;
}

export async function saveBirthday(
  dispatch: Dispatch,
  { storedBirthday, values }: Change,
  pressedAt?: number,
  first?: Promise<void>,
): Promise<void> {
  const { birthday } = values;
  if (birthday === '' || birthday === storedBirthday) return;
  await first;
  await updateVoskCustomerBirthday(dispatch, getBirthdate(birthday), pressedAt);
}

/** A name that was not changed here is not sent: the member may have changed it on the web site. */
export async function saveNames(dispatch: Dispatch, { account, values }: Change): Promise<void> {
  const { firstName, lastName } = values;
  const isDue = (name: 'firstName' | 'lastName') =>
    values[name] !== account[name] || isInDoubt(name, account[name]);
  const changed = { ...(isDue('firstName') && { firstName }), ...(isDue('lastName') && { lastName }) };
  if (Object.keys(changed).length === 0) return;
  await send(changed, updateCustomerProfile(dispatch, { id: account.id, ...changed }));
}

/** Waits for all changes, and gives the failures. */
export async function findFailures(changes: Promise<void>[]): Promise<unknown[]> {
  const outcomes = await Promise.allSettled(changes);
  const failures = outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason] : []));
  const end = failures.find((failure) => failure instanceof SessionOver);
  if (end) throw end;
  return failures;
}

/** Sends the changed details to the services that keep them. After a failure, the next press sends the unsaved ones. */
export async function saveDetails(dispatch: Dispatch, change: Change): Promise<void> {
  const failures = await findFailures([
    saveField('phone', savePhone(dispatch, change)),
    saveField('birthday', saveBirthday(dispatch, change)),
    saveNames(dispatch, change),
  ]);
  if (failures.length > 0) throw failures[0];
}
