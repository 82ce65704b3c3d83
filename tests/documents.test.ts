import { type GraphQLSchema, NoUnusedFragmentsRule, parse, specifiedRules, validate } from 'graphql';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { activityFragment } from '@/records/loyalty/activities';
import { customerOfferFragment } from '@/records/loyalty/offers';
import { findApi } from '../scripts/graphqlTypes/apis';
import { readDocumentFiles } from '../scripts/graphqlTypes/readDocuments';

/** A fragment may be unused here, since other documents include it. */
const fragmentRules = specifiedRules.filter((rule) => rule !== NoUnusedFragmentsRule);

function listErrors(text: string, schema: GraphQLSchema): string[] {
  const document = parse(text);
  const isFragment = document.definitions.every(({ kind }) => kind === 'FragmentDefinition');
  return validate(schema, document, isFragment ? fragmentRules : specifiedRules).map(
    ({ message }) => message,
  );
}

/** Documents that return no text, or only what the customer has written. Any other specifies the language. */
const WITHOUT_TEXTS = [
  'availabilityQuery',
  'cartMerchandiseQuery',
  'cartQuery',
  'getTagsQuery',
  'redirectsQuery',
  'shopQuery',
  'variantProductsQuery',
];

test('every document that returns text from a shop or a drawings store specifies a language', async () => {
  const files = (await readDocumentFiles()).filter(({ file }) => findApi(file).isStorefront);
  const all = files.flatMap(({ texts }) => [...texts]);
  const withoutLanguage = all.filter(([, text]) => !/@inContext\([^)]*language: \$language\)/.test(text));
  expect([...new Set(withoutLanguage.map(([name]) => name))].toSorted()).toEqual(WITHOUT_TEXTS);
});

test("each service's schema accepts the app's documents", async () => {
  const files = await readDocumentFiles();
  const faults = files.flatMap(({ file, texts }) =>
    Array.from(texts.values()).flatMap((text) =>
      listErrors(text, findApi(file).schema).map((message) => `${file}: ${message}`),
    ),
  );
  expect(faults).toEqual([]);
});

test("the loyalty back-end's schema accepts the fragments of its records", () => {
  const { schema: backend, shared } = findApi('src/backend/');
  const generatedFragments = [
    ...Object.values(OFFER_TYPE).map(customerOfferFragment),
    activityFragment(['Order', 'Icon']),
  ];
  expect(shared?.fragments.length).toBeGreaterThan(40);
  expect(
    [...(shared?.fragments ?? []), ...generatedFragments].flatMap((text) => listErrors(text, backend)),
  ).toEqual([]);
});
