import * as shopFragments from '@framework/storefront-api/fragments';
import { introspection as customerAccount } from '@services/customerAccount/schema';
import { schema as storefront } from '@services/storefront/schema';
import { schema as backendSchema } from '@services/vosk/schema';
import { buildClientSchema, type GraphQLSchema, type IntrospectionQuery } from 'graphql';
import { activityFragment } from '@/records/loyalty/activities';
import * as basics from '@/records/loyalty/commonFragments';
import * as customer from '@/records/loyalty/customer';
import * as drawings from '@/records/loyalty/drawingFragments';
import * as moments from '@/records/loyalty/moments';
import * as offers from '@/records/loyalty/offers';
import * as orders from '@/records/loyalty/orders';
import * as products from '@/records/loyalty/products';

/** A service with a GraphQL API. */
export type Api = {
  /** The folder of its documents. */
  folder: string;
  schema: GraphQLSchema;
  /** True for the stores' API, whose types are simplified (`createTypedSchema`). */
  isStorefront?: boolean;
  /** The files for types that several documents share. Without it, each file contains all its types. */
  shared?: {
    schema: string;
    /** The types of the fragments below, each named after its fragment. */
    records: string;
    fragments: readonly string[];
  };
};

/**
 * Replaces the enum of countries by a string type, since it would fill the file and the app does not compare countries.
 */
const withCountriesAsStrings = ({ __schema }: IntrospectionQuery) =>
  buildClientSchema({
    __schema: {
      ...__schema,
      types: __schema.types.map((type) =>
        type.name === 'CountryCode' ? { kind: 'SCALAR', name: type.name } : type,
      ),
    },
  });

const records = { ...basics, ...customer, ...drawings, ...moments, ...offers, ...orders, ...products };

/** The shops and the drawings stores. Their documents are in the other folders. */
const storesApi: Api = {
  folder: 'src/',
  schema: storefront,
  isStorefront: true,
  shared: {
    schema: '@framework/storefront-api/schema.generated',
    records: '@framework/storefront-api/fragments.generated',
    fragments: Object.values(shopFragments),
  },
};

export const apis: readonly Api[] = [
  { folder: 'src/commerce/customer-account/', schema: withCountriesAsStrings(customerAccount) },
  {
    folder: 'src/backend/',
    schema: backendSchema,
    shared: {
      schema: '@/records/loyalty/schema.generated',
      records: '@/records/loyalty/records.generated',
      fragments: [
        ...Object.values(records).filter((value) => typeof value === 'string'),
        offers.customerOfferFragment(),
        activityFragment(),
      ],
    },
  },
  storesApi,
];

export const findApi = (file: string): Api => apis.find(({ folder }) => file.startsWith(folder)) ?? storesApi;
