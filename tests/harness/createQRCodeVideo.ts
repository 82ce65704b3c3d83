import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import qrcode from 'qrcode-generator';

const WIDTH = 640;
const HEIGHT = 480;
const SQUARE = 10;
const BLACK = 16;
const WHITE = 235;
const GREY = 128;

/** Creates a video for Chromium's camera with a QR code on white, and returns its file. */
export function createQRCodeVideo(text: string): string {
  const code = qrcode(0, 'M');
  code.addData(text);
  code.make();
  const size = code.getModuleCount();
  const luma = Buffer.alloc(WIDTH * HEIGHT, WHITE);
  const left = (WIDTH - size * SQUARE) / 2;
  const top = (HEIGHT - size * SQUARE) / 2;
  for (let y = 0; y < size * SQUARE; y += 1) {
    for (let x = 0; x < size * SQUARE; x += 1) {
      if (!code.isDark(Math.floor(y / SQUARE), Math.floor(x / SQUARE))) continue;
      luma[(top + y) * WIDTH + left + x] = BLACK;
    }
  }
  const chroma = Buffer.alloc((WIDTH * HEIGHT) / 2, GREY);
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\n`;
  const file = path.join(mkdtempSync(path.join(tmpdir(), 'corla-camera-')), 'film.y4m');
  writeFileSync(file, Buffer.concat([Buffer.from(`${header}FRAME\n`), luma, chroma]));
  return file;
}
