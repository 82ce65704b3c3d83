/** The text of a GraphQL operation, with the types of its response and variables. These exist only for the compiler. */
export type TypedDocument<Response, Variables> = string & {
  readonly __apiType?: (variables: Variables) => Response;
};

/** Exactly the variables that an operation declares. `Name` is the union of the names that a caller passes. */
type Exactly<Declared, Name extends PropertyKey> = NoInfer<Declared> & {
  [Key in Name]?: Key extends keyof Declared ? unknown : never;
};

/** The arguments of a request after its document. The variables are optional if the operation needs none. */
export type RequestArguments<
  Variables,
  Name extends PropertyKey,
  Rest extends unknown[] = [],
> = object extends Variables
  ? [variables?: Exactly<Variables, Name>, ...Rest]
  : [variables: Exactly<Variables, Name>, ...Rest];
