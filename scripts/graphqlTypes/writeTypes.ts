import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { codegen } from '@graphql-codegen/core';
import * as typescriptOperations from '@graphql-codegen/typescript-operations';
import { type DefinitionNode, type GraphQLSchema, Kind, type OperationDefinitionNode, parse } from 'graphql';
import { root } from './readDocuments';

const isCheck = process.argv.includes('--check');

type TypeFileOptions = {
  file: string;
  schema: GraphQLSchema;
  /** The module with the schema's own types. Without it, the file contains those that it needs. */
  schemaTypes?: string;
  /** The documents for which types are written. */
  documents: readonly DefinitionNode[];
  /** Fragments whose types are in other modules, by module. */
  externalFragments?: ReadonlyMap<string, readonly DefinitionNode[]>;
  /** Adds the table "Operations" with the variables and the response of each operation. */
  table?: boolean;
  /** The operations for the table "Documents", which types a module's documents by their exported names. */
  exported?: ReadonlyMap<string, OperationDefinitionNode>;
  /** Writes the types of the responses, or only those types of the schema that the documents mention. */
  content?: 'responses' | 'schema';
  /** True if money always has all its fields in responses. It then gets its own type. */
  hasMoney?: boolean;
  /** Names a fragment's type like the fragment, since it is a record that the app uses. */
  omitsFragmentSuffix?: boolean;
};

const MONEY = '{ amount: string, currencyCode: string }';

/** Shortens the generator's output by naming repeated types. */
const tidyTypes = (output: string): string =>
  output
    .replace(/\/\*\* Internal type.*\*\/\n.*\n/g, '')
    .replace(/Exact<(\{[\s\S]*?\n?\})>;/g, '$1;')
    // Joins the variants of a fragment on several types, except in the definition that lists them.
    .replace(/(Fragment =)?(?:\s*\| (\w+?)_\w+_Fragment)+\s*/g, (kinds, definition, name) =>
      definition ? kinds : ` ${name}Fragment `,
    )
    // Removes repeated variants.
    .replace(/(\n\s*\| .*)\1+/g, '$1')
    .replaceAll('{ [key: string]: never; }', 'object')
    // Input lists become read-only.
    .replace(/^ {2}\w+\??: .*;$/gm, (member) => member.replaceAll('Array<', 'ReadonlyArray<'))
    .replace(/\n{3,}/g, '\n\n')
    .trim();

const nameMoney = (types: string): string => types.replaceAll(MONEY, 'Money');

const moneyType = `export type Money = ${MONEY};`;

const fragmentNames = (definitions: readonly DefinitionNode[]) =>
  definitions.flatMap((node) => (node.kind === Kind.FRAGMENT_DEFINITION ? [node.name.value] : []));

/** Writes the imports for the names that the text uses. */
function writeImports(sections: string, modules: Iterable<[string, readonly string[]]>): string {
  const used = new Set(sections.match(/(?<!['.])\b\w+/g));
  return Array.from(modules, ([module, names]) => {
    const importedNames = names.filter((name) => used.has(name)).toSorted();
    return importedNames.length ? `import type { ${importedNames.join(', ')} } from '${module}';\n` : '';
  }).join('');
}

/** Returns the name of the type for an operation's response. The variables' type is named after it. */
const getTypeName = ({ name, operation }: OperationDefinitionNode): string =>
  [name?.value ?? '', operation].map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join('');

function writeOperationTable(documents: readonly DefinitionNode[]): string {
  const rows = documents.flatMap((node) => {
    if (node.kind !== Kind.OPERATION_DEFINITION || !node.name) return [];
    const type = getTypeName(node);
    return [`  ${node.name.value}: { variables: ${type}Variables, answer: ${type} };`];
  });
  return ['export type Operations = {', ...rows, '};'].join('\n');
}

function writeDocumentTable(exported: ReadonlyMap<string, OperationDefinitionNode>): string {
  const rows = Array.from(exported, ([name, node]) => {
    const type = getTypeName(node);
    return `  ${name}: TypedDocument<${type}, ${type}Variables>;`;
  });
  return ['export type Documents = {', ...rows, '};'].join('\n');
}

export async function writeTypes(options: TypeFileOptions): Promise<void> {
  const {
    file,
    schema,
    schemaTypes,
    documents,
    externalFragments,
    table,
    exported,
    content = 'responses',
  } = options;
  const externalModules = Array.from(externalFragments ?? []);
  const output = await codegen({
    filename: file,
    schema: parse('scalar Unused'),
    schemaAst: schema,
    documents: [
      {
        type: 'external',
        document: {
          kind: Kind.DOCUMENT,
          definitions: externalModules.flatMap(([, definitions]) => definitions),
        },
      },
      { document: { kind: Kind.DOCUMENT, definitions: documents } },
    ],
    skipDocumentsValidation: true,
    plugins: [{ types: {} }],
    pluginMap: { types: typescriptOperations },
    config: {
      inlineFragmentTypes: 'combine',
      arrayInputCoercion: false,
      scalars: { ID: 'string', Json: 'unknown' },
      defaultScalarType: 'string',
      disableDescriptions: true,
      generateOperationTypes: content === 'responses',
      ...(content === 'responses' && schemaTypes ? { importSchemaTypesFrom: `~${schemaTypes}` } : {}),
    },
  });
  const suffix = options.omitsFragmentSuffix ? '' : 'Fragment';
  const tidy = tidyTypes(output).replace(/\b(\w+)Fragment\b/g, `$1${suffix}`);
  const types = options.hasMoney ? nameMoney(tidy) : tidy;
  const modules = externalModules.map(([module, definitions]): [string, string[]] => [
    module,
    fragmentNames(definitions).map((name) => name + suffix),
  ]);
  if (options.hasMoney && schemaTypes) modules.unshift([schemaTypes, ['Money']]);
  const sections = [
    '// Written by scripts/graphqlTypes/run.ts.',
    ...(exported ? ["import type { TypedDocument } from '@framework/storefront-api/TypedDocument';"] : []),
    writeImports(types, content === 'schema' ? [] : modules),
    types,
    ...(table ? ['', writeOperationTable(documents)] : []),
    ...(exported ? ['', writeDocumentTable(exported)] : []),
    ...(content === 'schema' && options.hasMoney ? ['', moneyType] : []),
  ];
  const target = path.join(root, file);
  const fileContent = `${sections.join('\n')}\n`;
  if (!isCheck) writeFileSync(target, fileContent);
  else if (!existsSync(target) || readFileSync(target, 'utf8') !== fileContent) {
    throw new Error(`${file} is outdated: run "npm run types".`);
  }
}
