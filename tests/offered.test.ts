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

const IMPORT = /(?:from|import|require)\s*\(?\s*'([^']+)'/g;

/** Lists all modules that the app can load. */
function followImports(entry: string): Set<string> {
  const loadedFiles = new Set([entry]);
  // The loop also visits files that are added while it runs.
  for (const file of loadedFiles) {
    if (!/\.tsx?$/.test(file)) continue;
    for (const [, name = ''] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
      for (const imported of findFiles(file, name)) loadedFiles.add(imported);
    }
  }
  return loadedFiles;
}

/** Files that no app contains: tests, their shared code, and pages that show components. */
const IS_TOOL = /\.(test|preview|d)\.|\/(testing|previews)[/.]|\/(sample\w+|testDeployment)\.ts$/;

const listModules = (layer: string): string[] =>
  readdirSync(layer, { recursive: true, encoding: 'utf8' })
    .map((file) => path.join(layer, file))
    .filter((file) => /\.tsx?$/.test(file) && !IS_TOOL.test(file));

test('the modules that the app does not load are in the folders called "offered", and no others are', () => {
  const loadedFiles = followImports('index.ts');
  const modules = ['src', 'framework', 'platform'].flatMap(listModules);
  const isMisplaced = (file: string) => loadedFiles.has(file) === file.includes('/offered/');
  expect(modules.filter(isMisplaced)).toEqual([]);
});
