import { showToast } from '@/components/ui/showToast/showToast';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { isNewsletterPending, updateEmailMarketingSubscription } from '@/customer/account/profile';
import { i18n, keys } from '@/i18n/i18n';
import { hasFullName } from '@/navigation/container/useGates';
import { hasSignedUp } from '@/records/shop/CustomerAccount';
import {
  type Change,
  findFailures,
  saveBirthday,
  saveNames,
  savePhone,
} from '@/screens/account/detailsForm/saveDetails';
import { accountSelector } from '@/state/selectors/account';
import { store } from '@/state/store';

type NewMember = Change & { wantsNewsletter: boolean };

async function saveNewsletter(
  dispatch: Dispatch,
  { account, wantsNewsletter }: NewMember,
  pressedAt: number,
  first: Promise<void>,
): Promise<void> {
  if (wantsNewsletter === hasSignedUp(account.emailAddress) && !isNewsletterPending()) return;
  await first;
  await updateEmailMarketingSubscription(dispatch, wantsNewsletter, pressedAt);
}

const isNamed = () => hasFullName(accountSelector(store.getState()));

const getNewestPress = perSession(() => ({ pressedAt: 0 }));

/**
 * Names that are saved late open Home, where the rest of the form can't be sent any more. Shows a message then, unless
 * a newer press shows its own.
 */
function showErrorOnceNamed(pressedAt: number): void {
  const stop = store.subscribe(() => {
    if (!isNamed()) return;
    stop();
    if (getNewestPress().pressedAt !== pressedAt) return;
    showToast({ type: 'error', text2: i18n.string(keys.createAccountForm.partlySaved) });
  });
}

/**
 * Saves the details of a new member, the names first: these open the app, and later failures don't prevent that. The
 * member sees a message about them, and can change the details in the settings.
 */
export async function saveNewMember(dispatch: Dispatch, member: NewMember): Promise<void> {
  const pressedAt = performance.now();
  getNewestPress().pressedAt = pressedAt;
  const named = saveNames(dispatch, member);
  const [[failure], rest] = await Promise.all([
    findFailures([named]),
    findFailures([
      savePhone(dispatch, member, pressedAt, named),
      saveBirthday(dispatch, member, pressedAt, named),
      saveNewsletter(dispatch, member, pressedAt, named),
    ]),
  ]);
  if (rest.length > 0) {
    // A refetch may have returned the names before their own response arrived.
    if (!failure || isNamed()) throw new ExplainedError(i18n.string(keys.createAccountForm.partlySaved));
    showErrorOnceNamed(pressedAt);
  }
  if (failure) throw failure;
}
