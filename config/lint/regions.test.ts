import { spawnSync } from 'node:child_process';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const rejected = [
  "region === 'JP'",
  "'JP' !== locale.region",
  'REGION.JP === region',
  '[REGION.JP].some((one) => one === home)',
  "['EU', 'JP'].includes(region)",
  '() => { switch (region) {} }',
  '() => { switch (home) { case REGION.JP: } }',
  '({ isJPRegion: isThere }) => isThere',
  'locale.isJPRegion',
  "{ CA: 'Toronto', JP: 'Tokyo' }",
  "{ [REGION.JP]: 'Tokyo' }",
  "{ ...names, JP: 'Tokyo' }",
];

const allowed = [
  'region === other.region',
  'region ?? REGION.WW',
  'Object.values(REGION).includes(region)',
  "{ CA: 'a', EU: 'b', GB: 'c', JP: 'd', US: 'e' }",
  "{ AU: 'Sydney', CA: 'Toronto' }",
  '{}',
];

test('the linter rejects checks for a certain region, and tables without all regions', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'regions-'));
  const write = (name: string, text: string) => writeFileSync(path.join(folder, name), text);
  const plugins = [path.join(__dirname, 'regions.grit')];
  write('biome.json', JSON.stringify({ linter: { rules: { preset: 'none' } }, plugins }));
  const cases = [...rejected, ...allowed];
  write('cases.ts', cases.map((code) => `take(${code});\n`).join(''));
  const biome = path.resolve('node_modules/.bin/biome');
  const options = ['lint', '--reporter=github', '--max-diagnostics=none', 'cases.ts'];
  const { stdout } = spawnSync(biome, options, { cwd: folder, encoding: 'utf8' });
  const lines = [...stdout.matchAll(/,line=(\d+)/g)].map(([, line]) => Number(line));
  expect(cases.filter((_, index) => lines.includes(index + 1))).toEqual(rejected);
});
