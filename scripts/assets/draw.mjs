import sharp from 'sharp';

/*
 * Writes images of the app from their SVG sources in `assets/svg/`, for example
 * `node scripts/assets/draw.mjs assets/icons/bag{,@2x,@3x}.png`. The results are committed.
 */

for (const image of process.argv.slice(2)) {
  const [, density = 1] = /@(\d)x/.exec(image) ?? [];
  const source = `assets/svg/${image.replace(/@\dx/, '')}.svg`;
  const picture = sharp(source, { density: 72 * density });
  const compressed = image.endsWith('.jpg')
    ? picture.jpeg({ quality: 78, mozjpeg: true })
    : picture.png({ palette: true, quality: 80, effort: 10, compressionLevel: 9 });
  await compressed.toFile(image);
}
