import { schema } from '@services/vosk/schema';
import { type DefinitionNode, NoUnusedFragmentsRule, parse, specifiedRules, validate } from 'graphql';
import { ACTIVITY_TYPE, OFFER_TYPE } from '@/core/enums/loyalty';
import * as records from './';

const { activityFragment, customerOfferFragment } = records;

const namesIn = (document: string) =>
  parse(document).definitions.map((node: DefinitionNode) => ('name' in node ? node.name?.value : undefined));

/** Fragments stand alone here. */
const rules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);

test('the back-end knows every fragment, whose document holds each definition once', () => {
  const documents = Object.values(records).filter((value) => typeof value === 'string');
  const built = [undefined, ...Object.values(OFFER_TYPE)].map(customerOfferFragment);
  expect(documents.length).toBeGreaterThan(40);
  for (const document of [...documents, ...built, activityFragment(), activityFragment(['Order', 'Icon'])]) {
    expect(validate(schema, parse(document), rules)).toEqual([]);
    expect(new Set(namesIn(document)).size).toBe(namesIn(document).length);
  }
});

test('an offer is asked for by its kind, or by all of them in their order', () => {
  expect(namesIn(customerOfferFragment('EarlyAccess'))).toEqual(['EarlyAccessCustomerOffer', 'EarlyAccess']);
  const all = customerOfferFragment();
  expect(namesIn(all).slice(0, 2)).toEqual(['CustomerOffer', 'CleanOut']);
  expect(all.match(/__typename(?:\s+\.\.\.\w+)+/)?.[0].split(/\s+/)).toEqual([
    '__typename',
    ...Object.keys(OFFER_TYPE).map((kind) => `...${kind}`),
  ]);
});

test.each<[readonly records.ActivityFilter[] | undefined, string[]]>([
  [undefined, ['UserActivity', 'CustomerOfferActivity']],
  [[], ['UserActivity', 'CustomerOfferActivity']],
  [
    ['Order', 'EarlyAccess'],
    ['_OrderEarlyAccessUserActivity', '_EarlyAccessCustomerOfferActivity'],
  ],
  [['Moment'], ['_MomentUserActivity']],
  [['CustomerOffer'], ['_CustomerOfferUserActivity', 'CustomerOfferActivity']],
])('the history narrowed down to %j is asked for by %j', (filter, names) => {
  expect(namesIn(activityFragment(filter))).toEqual(names);
  expect(records.getActivityFragmentName(filter)).toBe(names[0]);
});

test('a type of activity is a source, or a kind of offer', () => {
  const map = (type: string) => [
    records.mapActivityTypeToActivitySourceType(type),
    records.mapActivityTypeToOfferType(type),
  ];
  for (const type of Object.values(ACTIVITY_TYPE)) expect(map(type)).toEqual([type, undefined]);
  for (const type of Object.values(OFFER_TYPE)) expect(map(type)).toEqual(['CustomerOffer', type]);
  expect(map('toString')).toEqual(['CustomerOffer', undefined]);
});
