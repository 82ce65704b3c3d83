/** By a fragment's name, without its set's prefix: "on Type { … }", where "...Name" spreads another one. */
export type Fragments = Readonly<Record<string, string>>;
/** By an operation's name: "query ($id: ID!) { … }", without the variables that every operation shares. */
export type Operations = Readonly<Record<string, string>>;
/** An operation set as it is written; in its documents, the fragments' names carry the prefix. */
export type DocumentSet = { prefix: string; fragments: Fragments; operations: Operations };

/** Variables that mean the same in every operation; each operation declares those that it or its fragments read. */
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

export type DocumentKit = ReturnType<typeof createDocumentKit>;

/** Each document is made when it is first asked for, since most are never sent. */
function once(make: (name: string) => string): (name: string) => string {
  const made = new Map<string, string>();
  return (name) => {
    const document = made.get(name) ?? make(name);
    made.set(name, document);
    return document;
  };
}

/** Makes the documents of a set. */
export function createDocumentKit({ prefix, fragments, operations }: DocumentSet) {
  const spreadsOfSet = new RegExp(`\\.\\.\\.${prefix}(\\w+)`, 'g');
  const withPrefix = (text: string) => text.replace(SPREAD, `...${prefix}$1`);
  const define = (name: string) => `fragment ${prefix}${name} ${withPrefix(fragments[name] ?? '')}`;

  /** The fragments of the given names and those that these spread, each once. */
  function reach(names: readonly string[], reached = new Set<string>()): Set<string> {
    for (const name of names) {
      if (reached.has(name)) continue;
      reached.add(name);
      reach(namesIn(fragments[name] ?? '', SPREAD), reached);
    }
    return reached;
  }

  return {
    /** A fragment followed by all that it spreads. */
    fragment: once((name) => Array.from(reach([name]), define).join('\n')),

    operation: once((name) => {
      const text = operations[name] ?? '';
      const definitions = Array.from(reach(namesIn(text, SPREAD)), define);
      const [opening, kind, own = ''] = text.match(OPERATION) ?? [''];
      const body = text.slice(opening.length);
      const declared = namesIn(own, VARIABLE);
      const used = new Set(namesIn([body, ...definitions].join(), VARIABLE));
      const shared = Array.from(SHARED_VARIABLES)
        .filter(([variable]) => used.has(variable) && !declared.includes(variable))
        .map(([variable, type]) => `$${variable}: ${type}`);
      const variables = [own, ...shared].filter(Boolean).join(', ');
      return [`${kind} ${name}${variables && `(${variables})`}${withPrefix(body)}`, ...definitions].join(
        '\n',
      );
    }),

    /** A document of somebody else's, followed by all of this set's fragments that it needs. */
    withFragments: (text: string): string =>
      [text, ...Array.from(reach(namesIn(text, spreadsOfSet)), define)].join('\n'),
  };
}
