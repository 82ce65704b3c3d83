import deployment from '@deployment';

/** Imported first by tests of the menu: a build that shows it, and that has a second environment to switch to. */
deployment.browser.showDevMenu = true;
const [store] = Object.values(deployment.envs);
if (store) deployment.envs.uat = { ...store, _envType: 'uat', appCheckDebugToken: 'debug-token' };
