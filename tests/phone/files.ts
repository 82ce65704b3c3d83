import { existsSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

/* A fake of the phone's file system, in a temporary folder. */

const folder = pathToFileURL(mkdtempSync(path.join(tmpdir(), 'phone-'))).href;

class FileSystemPath {
  constructor(readonly uri: string) {}
  validatePath(): void {}
}

class FileSystemFile extends FileSystemPath {
  private get file() {
    return fileURLToPath(this.uri);
  }
  get exists(): boolean {
    return existsSync(this.file);
  }
  create({ intermediates = false }): void {
    if (intermediates) mkdirSync(path.dirname(this.file), { recursive: true });
    writeFileSync(this.file, '', { flag: 'wx' });
  }
  write(content: string | Uint8Array): void {
    writeFileSync(this.file, content);
  }
  textSync(): string {
    return readFileSync(this.file, 'utf8');
  }
  async text(): Promise<string> {
    return this.textSync();
  }
  async move({ uri }: FileSystemPath, { overwrite = false } = {}): Promise<void> {
    if (!overwrite && existsSync(fileURLToPath(uri))) throw new Error(`uri '${uri}' already exists`);
    renameSync(this.file, fileURLToPath(uri));
  }
  delete(): void {
    if (!this.exists) throw new Error(`uri '${this.uri}' does not exist`);
    rmSync(this.file);
  }
}

async function downloadFileAsync(
  url: string,
  { uri }: FileSystemPath,
  _options: object,
  id?: string,
): Promise<string> {
  if (!id) throw new Error('A download without an id or a signal holds up all Expo modules.');
  if (/[^!-~]|["<>\\^`{|}]/.test(url)) throw new Error(`Illegal character in ${url}`);
  const response = await fetch(url);
  if (!response.ok) throw new Error(`response has status: ${response.status}`);
  new FileSystemFile(uri).write(new Uint8Array(await response.arrayBuffer()));
  return uri;
}

export const FileSystem = {
  downloadFileAsync,
  FileSystemFile,
  FileSystemDirectory: FileSystemPath,
  cacheDirectory: folder,
  documentDirectory: folder,
};

/** Downloads only web URLs; files on the device stay where they are. */
export const ExpoAsset = {
  async downloadAsync(uri: string, _hash: string | null, type: string): Promise<string> {
    if (uri.startsWith('file:')) return uri;
    if (!/^https?:/.test(uri)) throw new Error(`Unable to download asset from url: ${uri}`);
    const file = new FileSystemFile(`${folder}/asset.${type}`);
    file.write(new Uint8Array(await (await fetch(uri)).arrayBuffer()));
    return file.uri;
  },
};
