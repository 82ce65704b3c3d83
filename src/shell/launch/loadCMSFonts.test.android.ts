import { connectApp } from '@services/testing/connectApp';
import { registeredFonts } from '@tests/phone/contentFonts';

const { port } = connectApp();

/** Restarts the app, and returns the fonts that it registers on the phone. */
async function start() {
  const before = registeredFonts.length;
  jest.resetModules();
  const {
    connectAppTo,
  }: typeof import('@services/testing/connectAppTo') = require('@services/testing/connectAppTo');
  connectAppTo(port);
  const { loadCMSFonts }: typeof import('./loadCMSFonts') = require('./loadCMSFonts');
  await loadCMSFonts();
  return registeredFonts.slice(before);
}

test('fonts are registered on a phone once, and again if they were deleted', async () => {
  const fonts = await start();
  expect(fonts).not.toEqual([]);
  expect(await start()).toEqual([]);
  registeredFonts.length = 0;
  jest.spyOn(console, 'error').mockImplementation();
  expect(await start()).toEqual(fonts);
});
