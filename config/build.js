const fs = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');

/** Writes a generated file whole, and only when it changed: a watching bundler does not start over for nothing. */
function write(file, value) {
  const text = JSON.stringify(value, null, 2);
  if (fs.existsSync(file) && fs.readFileSync(file, 'utf8') === text) return;
  fs.mkdirSync(path.dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  fs.writeFileSync(draft, text);
  fs.renameSync(draft, file);
}

const load = (file) => require('tsx/cjs/api').require(file, __filename);

/** Writes what this process's settings call for. */
function writeFiles() {
  const { createDeployment } = load('./deployment.ts');
  const { name, deployment, googleServices } = createDeployment(process.env);
  const folder = path.join(root, '.cache', 'deployment');
  const deploymentFile = path.join(folder, `${name}.json`);
  const googleServicesFile = path.join(folder, `${name}.google-services.json`);
  write(deploymentFile, deployment);
  write(googleServicesFile, googleServices);
  return { deployment, deploymentFile, googleServicesFile };
}

/** Gives the file of the deployment record, for the bundler and the tests. */
exports.writeDeployment = () => writeFiles().deploymentFile;

/** What the native project takes from the deployment: parts of the app's configuration. */
exports.createAppConfig = () => {
  const { deployment, googleServicesFile } = writeFiles();
  const { createIntentFilters } = load('./intentFilters.ts');
  return {
    android: {
      package: deployment.envs.store._packageName,
      intentFilters: createIntentFilters(deployment.envs.store),
      googleServicesFile: `./${path.relative(root, googleServicesFile)}`,
    },
    extra: { showDevMenu: deployment.browser.showDevMenu },
  };
};
