const { createHash } = require('node:crypto');
const fs = require('node:fs');
const path = require('node:path');

const root = path.join(__dirname, '..');

/** Writes a generated file atomically, and only if it has changed, so that bundlers don't rebuild needlessly. */
function writeIfChanged(file, value) {
  const text = JSON.stringify(value, null, 2);
  if (fs.existsSync(file) && fs.readFileSync(file, 'utf8') === text) return;
  fs.mkdirSync(path.dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  fs.writeFileSync(draft, text);
  fs.renameSync(draft, file);
}

const requireTypeScript = (file) => require('tsx/cjs/api').require(file, __filename);

const getSignature = (deployment) => createHash('sha256').update(JSON.stringify(deployment)).digest('hex');

/** Writes the files of the deployment that this process's environment describes. */
function writeFiles() {
  const { createDeployment } = requireTypeScript('./deployment.ts');
  const { name, deployment, googleServices } = createDeployment(process.env);
  const folder = path.join(root, '.cache', 'deployment');
  const deploymentFile = path.join(folder, `${name}.json`);
  const googleServicesFile = path.join(folder, `${name}.google-services.json`);
  writeIfChanged(deploymentFile, deployment);
  writeIfChanged(googleServicesFile, googleServices);
  return { name, deployment, deploymentFile, googleServicesFile };
}

/** Returns the file of the deployment record, for the tests. */
exports.writeDeployment = () => writeFiles().deploymentFile;

/** The file in the Android project that names the deployment for which it was created. */
const STAMP_FILE = 'deployment.json';

exports.writeStamp = (projectFolder) => {
  const { name, deployment } = writeFiles();
  writeIfChanged(path.join(projectFolder, STAMP_FILE), { name, signature: getSignature(deployment) });
};

/**
 * Throws an error if the Android project was created for another deployment than the bundle. Gradle runs the bundler
 * itself, possibly in a shell with other settings.
 */
function requireMatchingProject(name, deployment) {
  const stamp = JSON.parse(fs.readFileSync(path.join(root, 'android', STAMP_FILE), 'utf8'));
  if (stamp.signature === getSignature(deployment)) return;
  throw new Error(
    `The Android project was made for the deployment "${stamp.name}", with other settings than this build has ("${name}"). ` +
      'Start Gradle with the same settings, or create the project again: see docs/release.md.',
  );
}

/** Writes the deployment record for the bundler, returns its file, and prints the deployment's name. */
exports.writeBundledDeployment = () => {
  const { name, deployment, deploymentFile } = writeFiles();
  if (process.argv.includes('export:embed')) requireMatchingProject(name, deployment);
  const { baseUrl } = deployment.envs.store.dataSource.shopify.shop.US;
  // Printed to stderr, since a program may read the standard output.
  console.error(`Deployment: ${name} (${baseUrl})`);
  return deploymentFile;
};

/** The parts of the Android project's configuration that depend on the deployment. */
exports.createAppConfig = () => {
  const { deployment, googleServicesFile } = writeFiles();
  const { createIntentFilters } = requireTypeScript('./intentFilters.ts');
  return {
    android: {
      package: deployment.envs.store._packageName,
      versionCode: Number(deployment.browser.buildNumber),
      intentFilters: createIntentFilters(deployment.envs.store),
      googleServicesFile: `./${path.relative(root, googleServicesFile)}`,
    },
    extra: { showDevMenu: deployment.browser.showDevMenu },
  };
};
