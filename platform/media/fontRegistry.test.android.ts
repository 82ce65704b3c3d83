import { readFileSync } from 'node:fs';
import { loadedFonts } from '@tests/phone/files';
import { registerFont } from './fontRegistry';

test('a font from the content service can be used', async () => {
  const data = readFileSync('assets/fonts/gelasio-400.ttf', 'base64');
  await registerFont({ name: 'Story Serif', data });
  expect(loadedFonts).toEqual(['Story Serif']);
  await expect(registerFont({ name: 'None', data: 'bm8gZm9udA==' })).rejects.toThrow('not found');
  expect(loadedFonts).toHaveLength(1);
});
