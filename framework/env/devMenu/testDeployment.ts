import deployment from '@deployment';

/** Imported first by tests of the menu: a build that shows it, and that has a second environment to switch to. */
deployment.browser.showDevMenu = true;
deployment.envs.uat = { ...deployment.envs.store, _envType: 'uat', appCheckDebugToken: 'debug-token' };
