import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { transformSync } from '@babel/core';
import compiler from 'babel-plugin-react-compiler';
import { root } from './setup.mjs';

/** Lists the components and hooks that React Compiler does not optimise, since it does not report them itself. */

const files = ['src', 'framework', 'platform']
  .flatMap((room) =>
    readdirSync(path.join(root, room), { recursive: true }).map((file) => path.join(room, file)),
  )
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|generated)\.|\/testing\//.test(file));

function findSkipped(file) {
  const found = [];
  const logEvent = (_name, { kind, fnLoc, detail, reason }) => {
    if (kind !== 'CompileError' && kind !== 'CompileSkip') return;
    const { start, end } = fnLoc ?? { start: { line: 1 }, end: { line: 1 } };
    // Left out on purpose.
    const body = code
      .split('\n')
      .slice(start.line - 1, end.line)
      .join('\n');
    if (body.includes("'use no memo'")) return;
    const why = detail?.reason ?? detail?.options?.reason ?? reason;
    found.push(`${file}:${start.line} ${why}`);
  };
  const code = readFileSync(path.join(root, file), 'utf8');
  transformSync(code, {
    babelrc: false,
    code: false,
    configFile: false,
    filename: file,
    parserOpts: { plugins: ['typescript', 'jsx'] },
    plugins: [[compiler, { logger: { logEvent }, panicThreshold: 'none', target: '19' }]],
  });
  return found;
}

const skipped = files.flatMap((file) => {
  try {
    return findSkipped(file);
  } catch (error) {
    return [`${file} ${error.message}`];
  }
});

if (skipped.length > 0) {
  console.log(`React Compiler skips:\n${[...new Set(skipped)].join('\n')}`);
  process.exitCode = 1;
}
