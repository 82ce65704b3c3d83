import deployment from '@deployment';

/** Gives tests a build that shows the developer menu and has a second environment. Must be imported first. */
deployment.browser.showDevMenu = true;
deployment.envs.uat = { ...deployment.envs.store, _envType: 'uat', appCheckDebugToken: 'debug-token' };
