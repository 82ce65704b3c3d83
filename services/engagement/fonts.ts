import { readFileSync } from 'node:fs';
import path from 'node:path';

// The app's font registry takes fonts as Base64 text.
const read = (file: string) => readFileSync(path.join(__dirname, 'fontFiles', file), 'base64');

/** The feed's fonts that aren't part of the app. They contain only Latin letters, to load fast. */
export const fonts = [{ name: 'Gelasio Medium', data: read('gelasio-medium.ttf'), format: 'ttf' }];
