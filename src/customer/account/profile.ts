import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import type { Dispatch } from '@/core/store/actionTypes';
import { throwingAsyncAction } from '@/core/store/asyncActions';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';

async function sendNames(account: CustomerAccount): Promise<CustomerAccount> {
  const { firstName, lastName } = account;
  await (await openCustomerAccount()).customerUpdate({ firstName, lastName });
  return account;
}

/** Only the names are sent; whatever else the caller gives is kept in the store. */
export const updateCustomerProfile = (
  dispatch: Dispatch,
  updatedAccount: CustomerAccount,
): Promise<CustomerAccount> =>
  throwingAsyncAction(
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

export const updateEmailMarketingSubscription = (dispatch: Dispatch, shouldSubscribe: boolean) =>
  throwingAsyncAction(
    sendSubscription(shouldSubscribe),
    accountActions.updateEmailMarketingSubscription,
    dispatch,
    'updateEmailMarketingSubscription',
    { shouldSubscribe },
  );
