/** The record that the bundler writes from the deployment's settings (config/build.js). */
declare module '@deployment' {
  const deployment: import('@framework/env/config').Deployment;
  export default deployment;
}
