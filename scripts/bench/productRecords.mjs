import Module, { createRequire } from 'node:module';

/* Measures how long the app takes to convert the products of a page, compared with parsing their JSON. */

const TARGET = 3;

const require = createRequire(import.meta.url);

export async function benchProductRecords() {
  const deployment = require('../../config/build.js').writeDeployment();
  // Resolves the deployment record, which bundlers know by this name.
  const resolve = Module._resolveFilename;
  Module._resolveFilename = (name, ...rest) =>
    name === '@deployment' ? deployment : resolve.call(Module, name, ...rest);
  const { measureProducts } = require('tsx/cjs/api').require('./productRecords.ts', import.meta.url);
  const { parse, convert } = await measureProducts();
  console.log('One of 75 full products (median)');
  console.log(`  JSON.parse  ${parse.toFixed(3)} ms`);
  console.log(`  record      ${convert.toFixed(3)} ms`);
  console.log(`  ratio       ${(convert / parse).toFixed(2)} (target: ${TARGET})`);
}
