import jsQR from 'jsqr';
import sharp from 'sharp';

/** Reads the QR code in a screenshot. */
export async function readQRCode(screenshot: Buffer): Promise<string | undefined> {
  const image = sharp(screenshot).ensureAlpha().raw();
  const { data, info } = await image.toBuffer({ resolveWithObject: true });
  return jsQR(new Uint8ClampedArray(data), info.width, info.height)?.data;
}
