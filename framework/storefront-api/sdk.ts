import type { DocumentKit, DocumentSet } from './documents/documentKit';
import type { GraphQLClient, Headers, RawAnswer } from './graphQLClient';

/** Operations whose callers read the response's headers too. */
const RAW = ['cartApiLinesAdd', 'cartApiObjectCreate', 'customerAccessTokenCreate'] as const;
type RawName = (typeof RAW)[number];

/** Stands around every call; the headers that it gives win over the call's. */
export type Wrapper = <Result>(
  action: (headers?: Headers) => Promise<Result>,
  operation: string,
) => Promise<Result>;

const defaultWrapper: Wrapper = (action) => action();

/** By an operation's name: what it takes and what it gives. */
type Signatures<Name extends string> = { [Key in Name]: { variables: object; answer: unknown } };

type Method<Variables extends object, Result> = (
  ...given: object extends Variables
    ? [variables?: Variables, headers?: Headers]
    : [variables: Variables, headers?: Headers]
) => Promise<Result>;

/** One method for each operation. Variables that its document does not declare may be passed, and are ignored. */
export type SdkOf<Of extends Signatures<keyof Of & string>> = {
  readonly [Name in keyof Of]: Method<
    Of[Name]['variables'],
    Name extends RawName ? RawAnswer<Of[Name]['answer']> : Of[Name]['answer']
  >;
};

export function createSdk<Of extends Signatures<keyof Of & string>>(
  set: DocumentSet,
  kit: DocumentKit,
  client: GraphQLClient,
  wrapper = defaultWrapper,
): SdkOf<Of> {
  const methods = Object.keys(set.operations).map((name) => {
    const send = RAW.some((raw) => raw === name) ? client.rawRequest : client.request;
    const method = (variables?: object, headers?: Headers) =>
      wrapper((own) => send(kit.operation(name), variables, { ...headers, ...own }), name);
    return [name, method];
  });
  // The types are generated from the set's own documents.
  return Object.fromEntries(methods) as SdkOf<Of>;
}
