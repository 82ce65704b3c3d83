import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { createDocumentBuilder } from '@offered/framework/storefront-api/documents/documentBuilder';
import { listDocuments } from '@offered/framework/storefront-api/documents/listDocuments';
import { createSdk, type SdkOf } from '@offered/framework/storefront-api/sdk';
import { definitions } from './definitions';
import type { Operations } from './responses.generated';

export * from '@offered/framework/storefront-api/enumerations';

const documentBuilder = createDocumentBuilder(definitions);

export const documents = listDocuments(definitions, documentBuilder);

export type Sdk = SdkOf<Operations>;

export const getSdk = (client: GraphQLClient): Sdk => createSdk(definitions, documentBuilder, client);
