import { createDocumentBuilder } from '@framework/offered/storefront-api/documents/documentBuilder';
import { listDocuments } from '@framework/offered/storefront-api/documents/listDocuments';
import { createSdk, type SdkOf } from '@framework/offered/storefront-api/sdk';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { definitions } from './definitions';
import type { Operations } from './responses.generated';

export * from '@framework/offered/storefront-api/enumerations';

const documentBuilder = createDocumentBuilder(definitions);

export const documents = listDocuments(definitions, documentBuilder);

export type Sdk = SdkOf<Operations>;

export const getSdk = (client: GraphQLClient): Sdk => createSdk(definitions, documentBuilder, client);
