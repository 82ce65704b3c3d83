import type { VoskCustomer } from '@/backend/records/VoskCustomer';

/** Tells the services outside who the loyalty customer is. None of them runs yet. */
export async function initVoskCustomer(_customer: VoskCustomer): Promise<void> {}
