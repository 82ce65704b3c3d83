/** Fragments by name: "on Type { … }". Neither the names nor the spreads ("...Name") include the package's prefix. */
export type Fragments = Readonly<Record<string, string>>;
/** Operations by name: "query ($id: ID!) { … }". They do not declare the shared variables. */
export type Operations = Readonly<Record<string, string>>;
/** The operations and fragments of a package. In the documents, fragment names start with the prefix. */
export type DocumentDefinitions = { prefix: string; fragments: Fragments; operations: Operations };

/** Variables with the same meaning in all operations. Each document declares only those that it uses. */
const SHARED_VARIABLES = new Map([
  ['country', 'CountryCode'],
  ['language', 'LanguageCode'],
  ['metafieldsIdentifiers', '[HasMetafieldsIdentifier!]!'],
  ['includeCustomerTags', 'Boolean!'],
  ['includeInventory', 'Boolean!'],
  ['includeLineItems', 'Boolean!'],
  ['includeProductMetadata', 'Boolean!'],
  ['includeProductOptions', 'Boolean!'],
  ['includeProductTags', 'Boolean!'],
  ['includeProductVariants', 'Boolean!'],
  ['includeSellingPlans', 'Boolean!'],
  ['includeStoreAvailability', 'Boolean!'],
  ['includeVariantMetadata', 'Boolean!'],
  ['after', 'String'],
  ['before', 'String'],
  ['first', 'Int'],
  ['last', 'Int'],
  ['reverse', 'Boolean'],
  ['filters', '[ProductFilter!]'],
]);

const SPREAD = /\.\.\.(\w+)/g;
const VARIABLE = /\$(\w+)/g;
const OPERATION = /^(query|mutation)\s*(?:\(([^)]*)\))?/;

const namesIn = (text: string, pattern: RegExp) =>
  Array.from(text.matchAll(pattern), ([, name = '']) => name);

export type DocumentBuilder = ReturnType<typeof createDocumentBuilder>;

/** Creates each document on first use, because most are never sent. */
function memoize(create: (name: string) => string): (name: string) => string {
  const cache = new Map<string, string>();
  return (name) => {
    const document = cache.get(name) ?? create(name);
    cache.set(name, document);
    return document;
  };
}

/** Creates the GraphQL documents of a package from its fragments and operations. */
export function createDocumentBuilder({ prefix, fragments, operations }: DocumentDefinitions) {
  const prefixedSpread = new RegExp(`\\.\\.\\.${prefix}(\\w+)`, 'g');
  const withPrefix = (text: string) => text.replace(SPREAD, `...${prefix}$1`);
  const define = (name: string) => `fragment ${prefix}${name} ${withPrefix(fragments[name] ?? '')}`;

  /** Returns the named fragments and all fragments that they spread, without duplicates. */
  function collectFragments(names: readonly string[], collected = new Set<string>()): Set<string> {
    for (const name of names) {
      if (collected.has(name)) continue;
      collected.add(name);
      collectFragments(namesIn(fragments[name] ?? '', SPREAD), collected);
    }
    return collected;
  }

  return {
    /** Returns a fragment with all fragments that it spreads. */
    fragment: memoize((name) => Array.from(collectFragments([name]), define).join('\n')),

    operation: memoize((name) => {
      const text = operations[name] ?? '';
      const definitions = Array.from(collectFragments(namesIn(text, SPREAD)), define);
      const [header, operationType, ownVariables = ''] = text.match(OPERATION) ?? [''];
      const body = text.slice(header.length);
      const declared = namesIn(ownVariables, VARIABLE);
      const used = new Set(namesIn([body, ...definitions].join(), VARIABLE));
      const shared = Array.from(SHARED_VARIABLES)
        .filter(([variable]) => used.has(variable) && !declared.includes(variable))
        .map(([variable, type]) => `$${variable}: ${type}`);
      const variables = [ownVariables, ...shared].filter(Boolean).join(', ');
      return [
        `${operationType} ${name}${variables && `(${variables})`}${withPrefix(body)}`,
        ...definitions,
      ].join('\n');
    }),

    /** Adds this package's fragments to an external document that spreads some of them. */
    withFragments: (text: string): string =>
      [text, ...Array.from(collectFragments(namesIn(text, prefixedSpread)), define)].join('\n'),
  };
}

/** Returns all operations and fragments, without the prefix, so that the types of both packages have the same names. */
export function listTexts(definitions: DocumentDefinitions): string[] {
  const builder = createDocumentBuilder({ ...definitions, prefix: '' });
  return [
    ...Object.keys(definitions.fragments).map(builder.fragment),
    ...Object.keys(definitions.operations).map(builder.operation),
  ];
}
