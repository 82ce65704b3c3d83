import type { GraphQLClient, Headers, RawResponse } from '@framework/storefront-api/graphQLClient';
import type { DocumentBuilder, DocumentDefinitions } from './documents/documentBuilder';

/** The operations that also return the headers of the response. */
const RAW = ['cartApiLinesAdd', 'cartApiObjectCreate', 'customerAccessTokenCreate'] as const;
type RawName = (typeof RAW)[number];

/** The variables and response of each operation, by name. */
type Signatures<Name extends string> = { [Key in Name]: { variables: object; answer: unknown } };

type Method<Variables extends object, Result> = (
  ...args: object extends Variables
    ? [variables?: Variables, headers?: Headers, signal?: AbortSignal]
    : [variables: Variables, headers?: Headers, signal?: AbortSignal]
) => Promise<Result>;

/** The methods that send a package's operations. Variables that the operation does not declare are ignored. */
export type SdkOf<Of extends Signatures<keyof Of & string>> = {
  readonly [Name in keyof Of]: Method<
    Of[Name]['variables'],
    Name extends RawName ? RawResponse<Of[Name]['answer']> : Of[Name]['answer']
  >;
};

export function createSdk<Of extends Signatures<keyof Of & string>>(
  definitions: DocumentDefinitions,
  builder: DocumentBuilder,
  client: GraphQLClient,
): SdkOf<Of> {
  const methods = Object.keys(definitions.operations).map((name) => {
    const send = RAW.some((raw) => raw === name) ? client.rawRequest : client.request;
    const method = (variables?: object, headers?: Headers, signal?: AbortSignal) =>
      send(builder.operation(name), variables, headers, signal);
    return [name, method];
  });
  // The types are generated from the same documents.
  return Object.fromEntries(methods) as SdkOf<Of>;
}
