import { openProgram } from '@/backend/loyalty/openProgram';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { requireData } from '../requireData';

export const readCustomer = async (): Promise<VoskCustomer> =>
  (await requireData((await openProgram()).getCurrentCustomer())).data;
