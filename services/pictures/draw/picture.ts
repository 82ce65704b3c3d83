import sharp from 'sharp';
import { createPen, type Pen } from './pen';

type Art = (pen: Pen) => string;

const page = (size: number, content: string) =>
  Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 1000" width="${size}" height="${size}">${content}</svg>`);

/** The shadow that the drawn things cast on what they lie on: their outline, small and blurred. */
async function shadowOf(art: string): Promise<string> {
  const { data, info } = await sharp(page(80, art)).extractChannel('alpha').blur(2.2).raw().toBuffer({ resolveWithObject: true });
  const black = sharp({ create: { width: 80, height: 80, channels: 3, background: '#2c2620' } });
  const png = await black.joinChannel(data, { raw: { width: info.width, height: info.height, channels: 1 } }).png().toBuffer();
  return `<image href="data:image/png;base64,${png.toString('base64')}" x="0" y="16" width="1000" height="1000" opacity="0.42"/>`;
}

export async function draw(art: Art, size: number): Promise<Buffer> {
  const pen = createPen();
  const content = art(pen);
  const defs = `<defs>${pen.definitions()}</defs>`;
  const shadow = await shadowOf(defs + content);
  return sharp(page(size, `${defs}<rect width="1000" height="1000" fill="#f3f2ef"/>${shadow}${content}`)).jpeg({ quality: 88 }).toBuffer();
}
