/*
 * Checks the text of a member's code and the length of its encrypted form.
 */
import { decryptCode } from '@tests/harness/decryptCode';
import { createQRQueryString, encryptData } from './memberCode';

test('the encrypted code contains the member’s data without escaping', async () => {
  const text = await createQRQueryString(
    {
      id: 'gid://shopify/Customer/7712',
      emailAddress: null,
      firstName: 'Zoë & Kim',
      lastName: '森',
    },
    { id: '5001', totalLoyaltyPoints: 340 },
  );
  expect(text).toMatch(
    /^email=&shopifyCustomerId=7712&voskCustomerId=5001&firstName=Zoë & Kim&lastName=森&loyaltyPoints=340&datetime=\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z&deviceId=[\w-]+$/,
  );
  expect(decryptCode(encryptData(text))).toBe(text);
});

// Padding adds 1 to 16 bytes: 63 become 64, which Base64 turns into 88 characters, while 64 become
// 80 and then 108.
test.each([
  [63, 88],
  [64, 108],
])('%i bytes result in a code of %i characters', (bytes, length) => {
  expect(encryptData('a'.repeat(bytes))).toHaveLength(length);
});
