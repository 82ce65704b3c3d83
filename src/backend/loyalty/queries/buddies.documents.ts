import { createDocument } from '@/records/loyalty/createDocument';
import { buddiesFragment } from '@/records/loyalty/customer';
import type { Documents } from './buddies.generated';

export const buddiesQuery: Documents['buddiesQuery'] = createDocument(
  `query buddies {
  customerBuddies: currentCustomer { ...Buddies }
}`,
  buddiesFragment,
);

export const buddyCreateMutation: Documents['buddyCreateMutation'] = createDocument(
  `mutation buddyCreate($input: BuddyInput!) {
  buddyCreate(input: $input) { customer { ...Buddies } }
}`,
  buddiesFragment,
);

export const buddyDestroyMutation: Documents['buddyDestroyMutation'] = createDocument(
  `mutation buddyDestroy($email: Email!) {
  buddyDestroy(email: $email) { customer { ...Buddies } }
}`,
  buddiesFragment,
);
