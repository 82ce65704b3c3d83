import { buddiesFragment } from '@/backend/records';
import { createDocument } from '@/backend/records/createDocument';

export const buddiesQuery = createDocument(
  `query buddies {
  customerBuddies: currentCustomer { ...Buddies }
}`,
  buddiesFragment,
);

export const buddyCreateMutation = createDocument(
  `mutation buddyCreate($input: BuddyInput!) {
  buddyCreate(input: $input) { customer { ...Buddies } }
}`,
  buddiesFragment,
);

export const buddyDestroyMutation = createDocument(
  `mutation buddyDestroy($email: Email!) {
  buddyDestroy(email: $email) { customer { ...Buddies } }
}`,
  buddiesFragment,
);
