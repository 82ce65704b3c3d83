import { signOutOnFailure } from './customerAccessToken';

test('the caller gets the failure of the call even if the customer cannot be signed out', async () => {
  const refusal = { errors: [{ message: 'refused' }] };
  const remove = () => Promise.reject(new Error('The storage is full.'));
  const storage = { get: async () => null, set: async () => {}, remove };
  const call = signOutOnFailure({ shop: '', storage }, () => Promise.reject(refusal));
  await expect(call).rejects.toBe(refusal);
});
