import type { Operations as AppOperations } from '@framework/commerce-datasource/operations/responses.generated';
import { createDocumentBuilder } from '@framework/storefront-api/documents/documentBuilder';
import { listDocuments } from '@framework/storefront-api/documents/listDocuments';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { createSdk, type SdkOf } from '@framework/storefront-api/sdk';
import { definitions } from './definitions';
import type { Operations } from './responses.generated';

export * from '@framework/offered/storefront-api/enumerations';

const documentBuilder = createDocumentBuilder(definitions);

export const documents = listDocuments(definitions, documentBuilder);

export type Sdk = SdkOf<AppOperations & Operations>;

export const getSdk = (client: GraphQLClient): Sdk => createSdk(definitions, documentBuilder, client);
