import { readdirSync } from 'node:fs';
import { BRANDS_LINK_MAP } from '@/core/enums/brands';
import { brandRows } from '@/core/enums/brands.data';
import { normalizeBrandName } from '@/core/utilities/text';
import { brandLogos, SHOP_BRANDS } from './brandLogos';

test('a brand has one logo, under each of its names', () => {
  const images = brandRows.map(({ handle, key: brand }) => {
    const logo = brandLogos[brand];
    expect({ brand, logo }).toEqual({ brand, logo: { uri: expect.stringMatching(/^\/pictures\/brands\//) } });
    expect(brandLogos[normalizeBrandName(handle)]).toEqual(logo);
    return logo;
  });
  expect(new Set(images.map((logo) => JSON.stringify(logo))).size).toBe(images.length);
  for (const name of [...Object.keys(BRANDS_LINK_MAP), ...Object.values(SHOP_BRANDS)])
    expect({ name, logo: brandLogos[name] }).toEqual({ name, logo: expect.anything() });
  expect(brandLogos[normalizeBrandName('inez-calloway-womens')]).toEqual(brandLogos.inezcalloway);
  expect(brandLogos['no-such-brand']).toBeUndefined();
});

test('every listed logo has a file, and every file is listed', () => {
  const listedLogos = new Set(Object.values(brandLogos).map((logo) => JSON.stringify(logo)));
  const logoFiles = readdirSync('public/pictures/brands').map((file) =>
    JSON.stringify({ uri: `/pictures/brands/${file}` }),
  );
  expect(logoFiles.sort()).toEqual([...listedLogos].sort());
});
