import { getBuyer } from './buyerIdentity';
import { readSlot } from './cartSlots';

/** Whether a bag of the current shopper is stored on the device. It loads nothing else of the shop. */
export const hasStoredCart = async (): Promise<boolean> => Boolean(await readSlot(getBuyer()));
