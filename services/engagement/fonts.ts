import { readFileSync } from 'node:fs';
import path from 'node:path';

// The app's font registry takes a font as Base64 text.
const read = (file: string) => readFileSync(path.join(__dirname, 'fontFiles', file), 'base64');

/** The fonts that feed texts are set in, beyond those the app ships with: Latin letters only, to load fast. */
export const fonts = [{ name: 'Gelasio Medium', data: read('gelasio-medium.ttf'), format: 'ttf' }];
