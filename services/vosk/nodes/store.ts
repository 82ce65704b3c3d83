import { imageAt } from '../context';
import { type StoreHandle, storeRows } from '../data/stores.data';
import { NEAR_MILES } from '../distance';

const DAYS = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];

export const idOfStore = (handle: StoreHandle) =>
  String(301 + storeRows.findIndex((row) => row.handle === handle));

export const findStore = (handle: string) => storeRows.find((row) => row.handle === handle);

export const findStoreById = (id: string) => storeRows.find(({ handle }) => idOfStore(handle) === id);

export const storeNode = ({ handle, name, type, address, hours, picture }: (typeof storeRows)[number]) => ({
  id: idOfStore(handle),
  address,
  hoursOfOperation: hours && DAYS.map((day) => ({ day, openedAt: hours[0], closedAt: hours[1] })),
  imageUrl: imageAt(picture),
  name,
  type,
  // How near a member must be to enter a drawing at the store.
  winningRadius: NEAR_MILES,
});
