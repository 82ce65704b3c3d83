import { buddiesFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';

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
