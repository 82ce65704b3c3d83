import { openProgram } from '@/backend/loyalty/openProgram';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { requireData } from '../requireData';

/** Fetches the member's record from the loyalty back-end. */
export const readCustomer = async (): Promise<VoskCustomer> =>
  (await requireData((await openProgram()).getCurrentCustomer())).data;
