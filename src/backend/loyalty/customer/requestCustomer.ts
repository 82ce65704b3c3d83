import { getLoyaltyDataSource } from '@/backend/loyalty/getLoyaltyDataSource';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { requireData } from '../requireData';

export const requestCustomer = async (): Promise<VoskCustomer> =>
  (await requireData((await getLoyaltyDataSource()).getCurrentCustomer())).data;
