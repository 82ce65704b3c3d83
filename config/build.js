const fs = require('node:fs');
const path = require('node:path');

/** Writes the deployment record that this process's settings call for, and returns the file's path. */
exports.writeDeployment = () => {
  const { createDeployment } = require('tsx/cjs/api').require('./deployment.ts', __filename);
  const { name, deployment } = createDeployment(process.env);
  const file = path.join(__dirname, '..', '.cache', 'deployment', `${name}.json`);
  const text = JSON.stringify(deployment, null, 2);
  // An unchanged file keeps its time, so that a watching bundler does not start over.
  if (!fs.existsSync(file) || fs.readFileSync(file, 'utf8') !== text) {
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, text);
  }
  return file;
};
