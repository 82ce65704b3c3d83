import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { getOfferPath } from './getOfferPath';

const freeForm = (contentUrl: string | null) => ({
  __typename: 'FreeForm',
  contentUrl,
  title: 'Socks & more',
});

test.each([
  [{ __typename: 'EarlyAccess', collection: { id: 'a/b=' } }, '/shop/pindex/a%2Fb%3D'],
  [{ __typename: 'EarlyAccess', collection: null }, '/id/earlyAccess'],
  [{ __typename: 'ExclusiveContent' }, '/id/exclusiveContent/7'],
  [
    freeForm('https://corla.test/a?b=1&c=2#d'),
    '/external?uri=https%3A%2F%2Fcorla.test%2Fa%3Fb%3D1%26c%3D2%23d&title=Socks%20%26%20more',
  ],
  [freeForm('corla://id/moments'), 'corla://id/moments'],
  [freeForm(null), undefined],
  [{ __typename: 'Gift', product: { id: '12' } }, '/shop/PDP/12'],
  [{ __typename: 'Gift', product: null }, undefined],
  [{ __typename: 'Icon' }, '/id/myicons/7'],
  [{ __typename: 'CleanOut' }, '/id'],
])('%j opens %s', (offer, path) => {
  expect(getOfferPath({ id: '7', offer } as CustomerOffer)).toBe(path);
});
