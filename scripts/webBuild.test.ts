import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const SCRIPT = `
import { serve } from './scripts/webBuild.mjs';
const { url } = await serve(process.env.FOLDER);
const response = await fetch(url + '/..%2fsecret.html');
console.log(await response.text());
`;

test('the server of the tools returns only files in its folder', () => {
  const parentFolder = mkdtempSync(path.join(tmpdir(), 'served-'));
  const FOLDER = path.join(parentFolder, 'web');
  mkdirSync(FOLDER);
  writeFileSync(path.join(parentFolder, 'secret.html'), 'secret');
  writeFileSync(path.join(FOLDER, 'index.html'), 'the app');
  const options = { encoding: 'utf8', env: { ...process.env, FOLDER } } as const;
  const output = execFileSync(process.execPath, ['--input-type=module', '--eval', SCRIPT], options);
  expect(output).toBe('the app\n');
});
