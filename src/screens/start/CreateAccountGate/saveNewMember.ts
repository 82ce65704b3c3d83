import { showToast } from '@/components/ui/showToast/showToast';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { perSession } from '@/core/session/session';
import { isNewsletterPending, updateEmailMarketingSubscription } from '@/customer/account/profile';
import { i18n, keys } from '@/i18n/i18n';
import { hasFullName } from '@/navigation/container/useGates';
import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import {
  collectFailures,
  type DetailsChange,
  saveBirthday,
  saveNames,
  savePhone,
} from '@/screens/account/detailsForm/saveDetails';
import { accountSelector } from '@/state/selectors/account';
import { store } from '@/state/store';

type NewMember = DetailsChange & { wantsNewsletter: boolean };

async function saveNewsletter(
  { account, wantsNewsletter }: NewMember,
  pressedAt: number,
  namesSaved: Promise<void>,
): Promise<void> {
  if (wantsNewsletter === hasMarketingConsent(account.emailAddress) && !isNewsletterPending()) return;
  await namesSaved;
  await updateEmailMarketingSubscription(wantsNewsletter, pressedAt);
}

const hasSavedNames = () => hasFullName(accountSelector(store.getState()));

const getLatestAttempt = perSession(() => ({ pressedAt: 0 }));

/**
 * Waits for names that are saved only after their request seemed to fail. Home then replaces the form, so the error
 * about the other details is shown there, unless a later attempt shows its own.
 */
function showErrorOnceNamesAreSaved(pressedAt: number): void {
  const unsubscribe = store.subscribe(() => {
    if (!hasSavedNames()) return;
    unsubscribe();
    if (getLatestAttempt().pressedAt !== pressedAt) return;
    showToast({ type: 'error', text2: i18n.string(keys.createAccountForm.partlySaved) });
  });
}

/**
 * Saves the details of a new member. Only the names are required to open the app, so they are saved first. If other
 * details fail, an error refers the member to the settings.
 */
export async function saveNewMember(member: NewMember): Promise<void> {
  const pressedAt = performance.now();
  getLatestAttempt().pressedAt = pressedAt;
  const namesSaved = saveNames(member);
  const [[namesFailure], otherFailures] = await Promise.all([
    collectFailures([namesSaved]),
    collectFailures([
      savePhone(member, pressedAt, namesSaved),
      saveBirthday(member, pressedAt, namesSaved),
      saveNewsletter(member, pressedAt, namesSaved),
    ]),
  ]);
  if (otherFailures.length > 0) {
    // A refetch may have returned the names before their own response arrived.
    if (!namesFailure || hasSavedNames())
      throw new ExplainedError(i18n.string(keys.createAccountForm.partlySaved));
    showErrorOnceNamesAreSaved(pressedAt);
  }
  if (namesFailure) throw namesFailure;
}
