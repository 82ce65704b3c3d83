import deployment from '@deployment';

/** Enables the developer menu and a second environment in tests. Must be imported first. */
deployment.browser.showDevMenu = true;
deployment.envs.uat = { ...deployment.envs.store, _envType: 'uat', appCheckDebugToken: 'debug-token' };
