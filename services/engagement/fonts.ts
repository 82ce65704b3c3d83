import { readFileSync } from 'node:fs';
import path from 'node:path';

// The app's font registry takes fonts as Base64 text.
const read = (file: string) => readFileSync(path.join(__dirname, 'fontFiles', file), 'base64');

/** The fonts of the feed that the app itself lacks. They have only Latin letters, to load fast. */
export const fonts = [{ name: 'Gelasio Medium', data: read('gelasio-medium.ttf'), format: 'ttf' }];
