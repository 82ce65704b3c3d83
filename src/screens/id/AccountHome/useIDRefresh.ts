import { useState } from 'react';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerMetafieldsQuery, quarterlyDiscountQuery } from '@/backend/loyalty/discounts/queries';
import { homeCustomerQuery } from '@/backend/loyalty/queries/initialDiscover';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { logError } from '@/core/logging/console';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { refetchAccount } from '@/customer/account/profile';
import { restartGeoTriggering } from '@/reports/geofencing/geofencing';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { removeQueries } from '@/state/query/removeQueries';
import type { ID_SCREEN, ID_TAB } from './IDContext';

const SPINNER_MS = 2500;

/** The lists that a refresh reloads from the first page, by their names in the query keys. */
const listQueryNames: Partial<Record<ID_SCREEN, string>> = {
  achievements: 'achievements',
  earlyaccess: 'early-access',
  exclusiveaccess: 'exclusive-access',
  moments: 'moments',
};

const updateLocation = () => void restartGeoTriggering().catch(logError);

async function refreshContent(screen: ID_SCREEN, tab: ID_TAB): Promise<void> {
  const listQueryName = listQueryNames[screen];
  if (listQueryName) return removeQueries(['vosk', listQueryName]);
  if (tab === 'history') return removeQueries(['vosk', 'activities']);
  if (tab === 'settings') return;
  updateLocation();
  await invalidateQueries(
    ['vosk', 'clean-out'],
    initialAccessOffersQuery().queryKey,
    loyaltyTabQuery().queryKey,
  );
}

/** Pull-to-refresh for the member's home. A second refresh within the minimum delay only updates the location. */
export function useIDRefresh(screen: ID_SCREEN, tab: ID_TAB) {
  const { minimumDelay, validateDelay } = useMinimumInterval(undefined, { noInitialDelay: true });
  const [isRefreshing, setRefreshing] = useState(false);

  const refreshAll = async () => {
    const isCustomerLoaded = Boolean(voskCustomerQuery().read());
    if (isCustomerLoaded && !validateDelay()) {
      await delay(SPINNER_MS);
      return updateLocation();
    }
    const accountRefetch = attempt(refetchAccount);
    if (!isCustomerLoaded) {
      await minimumDelay();
      await invalidateQueries(['vosk']);
    }
    await invalidateQueries(
      voskCustomerQuery().queryKey,
      homeCustomerQuery().queryKey,
      quarterlyDiscountQuery().queryKey,
      customerMetafieldsQuery().queryKey,
    );
    if (!loyaltyTiersQuery().read()) await loyaltyTiersQuery().invalidate();
    await refreshContent(screen, tab);
    await accountRefetch;
  };
  const refresh = async () => {
    setRefreshing(true);
    await attempt(refreshAll);
    setRefreshing(false);
  };
  return { isRefreshing, refresh };
}
