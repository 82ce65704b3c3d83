import { introspection as customerAccount } from '@services/customerAccount/schema';
import { schema as backendSchema } from '@services/vosk/schema';
import { buildClientSchema, type GraphQLSchema, type IntrospectionQuery } from 'graphql';
import * as records from '@/records/loyalty';

/** A service whose documents stand in a folder of their own; every other document is the storefront's. */
export type Api = {
  folder: string;
  schema: GraphQLSchema;
  /** Where the types go that several files of documents share; without it, each file has all that it needs. */
  shared?: {
    /** The schema's own types. */
    schema: string;
    /** The types of the fragments below, each named as its fragment. */
    records: string;
    fragments: readonly string[];
  };
};

/** The app hands countries on as the texts they are: a list of them all would fill the file. */
const withPlainCountries = ({ __schema }: IntrospectionQuery) =>
  buildClientSchema({
    __schema: {
      ...__schema,
      types: __schema.types.map((type) =>
        type.name === 'CountryCode' ? { kind: 'SCALAR', name: type.name } : type,
      ),
    },
  });

export const apis: readonly Api[] = [
  { folder: 'src/commerce/customer-account/', schema: withPlainCountries(customerAccount) },
  {
    folder: 'src/backend/',
    schema: backendSchema,
    shared: {
      schema: '@/records/loyalty/schema.generated',
      records: '@/records/loyalty/records.generated',
      fragments: [
        ...Object.values(records).filter((value) => typeof value === 'string'),
        records.customerOfferFragment(),
        records.activityFragment(),
      ],
    },
  },
];

export const findApi = (file: string): Api | undefined => apis.find(({ folder }) => file.startsWith(folder));
