import { record } from './recorded';

/**
 * Changes the app's icon on the home screen, to one named by its file key; without a name, or with "Default", to the
 * one that the app was installed with. Some home screens close the app at that.
 */
export async function setAppIcon(name?: string): Promise<void> {
  record('appIcon', 'setAppIcon', name);
}
