import { localSettings } from '@config/local';
import { type Running, startServices } from '@services/testing/startServices';

let running: Running;
beforeAll(async () => {
  running = await startServices();
});
afterAll(() => running.close());

test('the listed fonts can be registered: each link answers a font file as Base64 text', async () => {
  const { ENGAGEMENT_APP_ID } = localSettings(0);
  const response = await running.ask(
    `${running.at('engagement')}/tarvik/v1/properties/${ENGAGEMENT_APP_ID}/fonts`,
  );
  const fonts: { name: string; link: string; stylesheet: string }[] = await response.json();
  expect(fonts).toEqual([
    { name: expect.any(String), link: expect.any(String), stylesheet: expect.any(String), format: 'ttf' },
  ]);
  for (const { link } of fonts) {
    const data = Buffer.from(await (await running.ask(link)).text(), 'base64');
    expect(data.readUInt32BE(0)).toBe(0x00010000);
  }
});
