import { readdirSync } from 'node:fs';
import path from 'node:path';

export const root = path.join(__dirname, '..', '..');

/** Reads the app's GraphQL documents: every string that a module "*.documents.ts" exports, by its name there. */
export async function readDocumentFiles(): Promise<{ file: string; texts: Map<string, string> }[]> {
  const files = readdirSync(path.join(root, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.documents.ts'))
    .map((file) => path.join('src', file))
    .toSorted();
  return Promise.all(
    files.map(async (file) => {
      const module: Record<string, unknown> = await import(path.join(root, file));
      const names = Object.keys(module).toSorted();
      return {
        file,
        texts: new Map(
          names.flatMap((name) => (typeof module[name] === 'string' ? [[name, module[name]]] : [])),
        ),
      };
    }),
  );
}
