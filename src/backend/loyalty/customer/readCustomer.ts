import { openProgram } from '@/backend/loyalty/openProgram';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { requireData } from '../requireData';

/** The customer as the back-end holds them now. */
export const readCustomer = async (): Promise<VoskCustomer> =>
  (await requireData((await openProgram()).getCurrentCustomer())).data;
