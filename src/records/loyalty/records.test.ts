import { type DefinitionNode, parse } from 'graphql';
import { ACTIVITY_TYPE, OFFER_TYPE } from '@/core/enums/loyalty';
import {
  type ActivityFilter,
  activityFragment,
  getActivityFragmentName,
  mapActivityTypeToActivitySourceType,
} from './activities';
import { customerOfferFragment } from './offers';

const namesIn = (document: string) =>
  parse(document).definitions.map((node: DefinitionNode) => ('name' in node ? node.name?.value : undefined));

test('an offer is requested with the fields of its kind, or of all kinds in their order', () => {
  expect(namesIn(customerOfferFragment('EarlyAccess'))).toEqual(['EarlyAccessCustomerOffer', 'EarlyAccess']);
  const all = customerOfferFragment();
  expect(namesIn(all).slice(0, 2)).toEqual(['CustomerOffer', 'CleanOut']);
  expect(all.match(/__typename(?:\s+\.\.\.\w+)+/)?.[0].split(/\s+/)).toEqual([
    '__typename',
    ...Object.keys(OFFER_TYPE).map((kind) => `...${kind}`),
  ]);
});

test.each<[readonly ActivityFilter[] | undefined, string[]]>([
  [undefined, ['UserActivity', 'CustomerOfferActivity']],
  [[], ['UserActivity', 'CustomerOfferActivity']],
  [
    ['Order', 'EarlyAccess'],
    ['_OrderEarlyAccessUserActivity', '_EarlyAccessCustomerOfferActivity'],
  ],
  [['Moment'], ['_MomentUserActivity']],
  [['CustomerOffer'], ['_CustomerOfferUserActivity', 'CustomerOfferActivity']],
])('the history filtered by %j is requested with the fragments %j', (filter, names) => {
  expect(namesIn(activityFragment(filter))).toEqual(names);
  expect(getActivityFragmentName(filter)).toBe(names[0]);
});

test('each filter of the points history maps to a source type', () => {
  const map = mapActivityTypeToActivitySourceType;
  for (const type of Object.values(ACTIVITY_TYPE)) expect(map(type)).toBe(type);
  for (const type of [...Object.values(OFFER_TYPE), 'toString']) expect(map(type)).toBe('CustomerOffer');
});
