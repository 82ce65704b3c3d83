import { spawnSync } from 'node:child_process';
import { ensureDependencies, environment, root, withPackageCommands } from './setup.mjs';

/* Runs a program of the installed packages, also on a fresh clone: `node scripts/tool.mjs biome check`. */

ensureDependencies();

const [program, ...args] = process.argv.slice(2);
const { status } = spawnSync(program, args, {
  cwd: root,
  env: withPackageCommands(environment),
  stdio: 'inherit',
});
process.exitCode = status ?? 1;
