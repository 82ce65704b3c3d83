import { useEffect } from 'react';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { LinkAccountsComponent } from './LinkAccountsComponent';

/** Lets a member request that the points of another account are merged into this one. */
export default function LinkAccounts() {
  useEffect(() => {
    // The retailer may have processed the request by now.
    voskCustomerQuery().invalidate().catch(logError);
  }, []);
  return (
    <MemberPage title={i18n.string(keys.id_v2.loyalty.linkAccounts.title)}>
      <LinkAccountsComponent />
    </MemberPage>
  );
}
