import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';

const LIST = 'docs/offered.md';

const rooms: Record<string, string> = {
  '@/': 'src/',
  '@framework/': 'framework/',
  '@platform/': 'platform/',
  '@config/': 'config/',
};
const endings = ['', '.ts', '.tsx', '.android.ts', '.android.tsx', '/index.ts'];

/** Finds the files of an import: both forms of a platform module, and none for a package. */
function findFiles(importer: string, name: string): string[] {
  const alias = Object.keys(rooms).find((start) => name.startsWith(start));
  if (!alias && !name.startsWith('.')) return [];
  const base = alias ? rooms[alias] + name.slice(alias.length) : path.join(path.dirname(importer), name);
  return endings.map((ending) => base + ending).filter((file) => existsSync(file) && statSync(file).isFile());
}

const IMPORT = /(?:from|import|require)\s*\(?\s*'([^']+)'/g;

/** Lists all modules that the app can load. */
function followImports(entry: string): Set<string> {
  const reached = new Set([entry]);
  // The loop also visits files that are added while it runs.
  for (const file of reached) {
    if (!/\.tsx?$/.test(file)) continue;
    for (const [, name = ''] of readFileSync(file, 'utf8').matchAll(IMPORT)) {
      for (const imported of findFiles(file, name)) reached.add(imported);
    }
  }
  return reached;
}

/** Files that no app contains: tests, their shared code, and pages that show components. */
const IS_TOOL = /\.(test|preview|d)\.|\/(testing|previews)[/.]|\/(sample\w+|testDeployment)\.ts$/;

const listModules = (room: string): string[] =>
  readdirSync(room, { recursive: true, encoding: 'utf8' })
    .map((file) => path.join(room, file))
    .filter((file) => /\.tsx?$/.test(file) && !IS_TOOL.test(file));

/** Replaces modules by the highest folder from which the app loads nothing. */
function shorten(offered: readonly string[], reached: ReadonlySet<string>): string[] {
  const isUsed = (folder: string) => [...reached].some((file) => file.startsWith(`${folder}/`));
  const names = offered.map((file) => {
    if (isUsed(path.dirname(file))) return file;
    let folder = path.dirname(file);
    while (!isUsed(path.dirname(folder))) folder = path.dirname(folder);
    return `${folder}/`;
  });
  return [...new Set(names)].sort();
}

test(`${LIST} lists the modules that the app itself does not load`, () => {
  const reached = followImports('index.ts');
  const offered = ['src', 'framework', 'platform'].flatMap(listModules).filter((file) => !reached.has(file));
  const listed = readFileSync(LIST, 'utf8')
    .split('\n')
    .filter((line) => /^(src|framework|platform)\//.test(line));
  expect(listed).toEqual(shorten(offered, reached));
});
