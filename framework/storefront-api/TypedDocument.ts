/**
 * The text of a GraphQL operation, with the types of its response and its variables. The member that holds them is
 * there for the compiler alone.
 */
export type TypedDocument<Response, Variables> = string & {
  readonly __apiType?: (variables: Variables) => Response;
};

/** The variables that an operation declares, and none but those. `Name` stands for the names of the given ones. */
type Exactly<Declared, Name extends PropertyKey> = NoInfer<Declared> & {
  [Key in Name]?: Key extends keyof Declared ? unknown : never;
};

/** The arguments of a request after its document. The variables can be left out if the operation needs none. */
export type RequestArguments<
  Variables,
  Name extends PropertyKey,
  More extends unknown[] = [],
> = object extends Variables
  ? [variables?: Exactly<Variables, Name>, ...More]
  : [variables: Exactly<Variables, Name>, ...More];
