import { paymentCard } from './payment';

test('a card without an expiry year is ignored', () => {
  const card = { brand: '', firstDigits: null, firstName: 'Ada', lastName: null, lastDigits: '4242' };
  expect(paymentCard({ ...card, maskedNumber: null, expiryMonth: 1, expiryYear: null })).toBeUndefined();
  expect(paymentCard({ ...card, maskedNumber: null, expiryMonth: 1, expiryYear: 2030 })).toEqual({
    expirationMonth: 1,
    expirationYear: 2030,
    holder: 'Ada',
    numberLastDigits: '4242',
  });
});
