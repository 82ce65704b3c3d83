import { rmSync } from 'node:fs';
import { buildComponent, newFolder, serve } from './webBuild.mjs';

/** Builds one component for the browser, and sends its address to the parent process. It ends with its parent. */
const folder = newFolder('component');
const { address } = await serve(await buildComponent(process.argv[2], folder));
process.on('disconnect', () => {
  rmSync(folder, { recursive: true, force: true });
  process.exit();
});
process.send(address);
