import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction } from '@/core/store/asyncActions';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';

async function sendNames(account: CustomerAccount): Promise<CustomerAccount> {
  const { firstName, lastName } = account;
  await (await openCustomerAccount()).customerUpdate({ firstName, lastName });
  return account;
}

/** Only the names are sent; whatever else the caller has changed is kept in the store. Gives nothing on failure. */
export const updateCustomerProfile = (
  dispatch: Dispatch,
  updatedAccount: CustomerAccount,
): Promise<CustomerAccount | undefined> =>
  awaitableAsyncAction(
    sendNames(updatedAccount),
    accountActions.updateCustomerProfile,
    dispatch,
    'updateCustomerProfile',
    { updatedAccount },
  );

async function sendSubscription(shouldSubscribe: boolean): Promise<Pick<CustomerAccount, 'emailAddress'>> {
  const source = await openCustomerAccount();
  const { emailAddress } = await (shouldSubscribe
    ? source.customerEmailMarketingSubscribe()
    : source.customerEmailMarketingUnsubscribe());
  return { emailAddress };
}

/** Gives nothing on failure. */
export const updateEmailMarketingSubscription = (dispatch: Dispatch, shouldSubscribe: boolean) =>
  awaitableAsyncAction(
    sendSubscription(shouldSubscribe),
    accountActions.updateEmailMarketingSubscription,
    dispatch,
    'updateEmailMarketingSubscription',
    { shouldSubscribe },
  );
