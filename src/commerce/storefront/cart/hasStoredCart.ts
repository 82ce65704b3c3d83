import { getBuyer } from './buyerIdentity';
import { readSlot } from './cartSlots';

/** Whether the device keeps a bag of whoever uses it; costs next to nothing. */
export const hasStoredCart = async (): Promise<boolean> => Boolean(await readSlot(getBuyer()));
