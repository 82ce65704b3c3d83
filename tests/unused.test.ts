import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';

const foldersByAlias: Record<string, string> = {
  '@/': 'src/',
  '@framework/': 'framework/',
  '@platform/': 'platform/',
  '@config/': 'config/',
};
const suffixes = ['', '.ts', '.tsx', '.android.ts', '.android.tsx', '/index.ts'];

/** Finds the files of an import: both versions of a platform module, and none for a package. */
function findFiles(importer: string, name: string): string[] {
  const alias = Object.keys(foldersByAlias).find((prefix) => name.startsWith(prefix));
  if (!alias && !name.startsWith('.')) return [];
  const base = alias
    ? foldersByAlias[alias] + name.slice(alias.length)
    : path.join(path.dirname(importer), name);
  return suffixes
    .map((ending) => base + ending)
    .filter((file) => existsSync(file) && statSync(file).isFile());
}

const COMMENT = /\/\*[\s\S]*?\*\/|(?<=^|\s)\/\/.*/g;
const IMPORT = /(?:(import|export)\b([^'";=()]*)from|import|require)\s*\(?\s*'([^']+)'/g;
/** An export of one name, or of several in braces. */
const EXPORT =
  /^export (?:(?:async )?(?:const|let|function|class|enum|type|interface) (\w+)|(?:const |type )?\{([^}]*)\})/gm;
/** The type of an enumeration's values, which has the enumeration's name. */
const VALUE_TYPE = /^export type (\w+) = .*typeof \1\b.*/gm;

const listWords = (code: string): string[] => code.match(/[\w$]+/g) ?? [];

/** An import of a module, with words among which are the names that it uses. */
type Import = { importer: string; isReexport: boolean; words: ReadonlySet<string> };
type Module = { code: string; imports: Import[] };

/** Reads all modules that the app can load. */
function followImports(entry: string): Map<string, Module> {
  const modules = new Map<string, Module>();
  const open = (file: string): Module => {
    const known = modules.get(file);
    if (known) return known;
    const code = /\.tsx?$/.test(file) ? readFileSync(file, 'utf8').replace(COMMENT, '') : '';
    const module: Module = { code, imports: [] };
    modules.set(file, module);
    for (const [, kind, names = '', name = ''] of code.matchAll(IMPORT)) {
      // The names from a module that is imported as a whole can be anywhere.
      const words = new Set(listWords(names.includes('{') ? names : code));
      for (const imported of findFiles(file, name)) {
        open(imported).imports.push({ importer: file, isReexport: kind === 'export', words });
      }
    }
    return module;
  };
  open(entry);
  return modules;
}

const modules = followImports('index.ts');

/** Files that no app contains: tests, their shared code, and pages that show components. */
const IS_TOOL = /\.(test|preview|d)\.|\/(testing|previews)[/.]|\/sample\w+\.ts$/;

const listFiles = (...folders: string[]): string[] =>
  folders
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => path.join(folder, file)),
    )
    .filter((file) => /\.tsx?$/.test(file));

test('the app uses every module', () => {
  const files = listFiles('src', 'framework', 'platform').filter((file) => !IS_TOOL.test(file));
  expect(files.filter((file) => !modules.has(file))).toEqual([]);
});

test('nothing imports from offered/, not even a test, so it can be deleted', () => {
  const files = listFiles('src', 'framework', 'platform', 'config', 'services', 'scripts', 'tests');
  const importsOffered = (file: string) =>
    [...readFileSync(file, 'utf8').matchAll(IMPORT)].some(([, , , name = '']) =>
      /^(?:@|\..*\/)offered\//.test(name),
    );
  expect(files.filter(importsOffered)).toEqual([]);
});

const isImported = (file: string, name: string): boolean =>
  modules
    .get(file)
    ?.imports.some(({ importer, isReexport, words }) =>
      isReexport ? isImported(importer, name) : words.has(name),
    ) ?? false;

/** Exports that only other code uses. */
const EXCEPTIONS = [
  // The local services and the tests write pages with it.
  'framework/app-builder/dql/text/parse.ts parseMixedExpression',
  // The type of the record that `config/` creates.
  'framework/env/config.ts Deployment',
];

test('the app uses everything that its modules export', () => {
  const unused = [...modules].flatMap(([file, { code }]) => {
    const words = listWords(code.replace(IMPORT, '').replace(VALUE_TYPE, ''));
    const isUsedInside = (name: string) => words.indexOf(name) !== words.lastIndexOf(name);
    return [...code.matchAll(EXPORT)]
      .flatMap(([, name, names = '']) => name ?? names.match(/\w+(?=\s*(?:,|$))/g) ?? [])
      .filter((name) => !isUsedInside(name) && !isImported(file, name))
      .map((name) => `${file} ${name}`);
  });
  expect(unused.toSorted()).toEqual(EXCEPTIONS);
});
