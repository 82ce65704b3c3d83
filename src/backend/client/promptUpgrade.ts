import { env } from '@framework/env/env';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { showAlert } from '@platform/device/alert';
import { canOpenUrl, openUrl } from '@platform/device/openUrl';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';

let hasPrompted = false;

/** URLs of the app's store page: in the store's own app, and on the web. */
const storePages = {
  app: `market://details?id=${env._packageName}`,
  web: `https://play.google.com/store/apps/details?id=${env._packageName}`,
};

async function openStorePage(): Promise<void> {
  const { app, web } = storePages;
  await openUrl((await canOpenUrl(app)) ? app : web);
}

/** Offers the update of the app if the back-end refuses this version. Once per run, since it refuses all requests. */
export function promptUpgradeIfUnsupported(error: unknown): void {
  const isUnsupported = error instanceof GraphQLClientError && error.response.error === 'Unsupported Version';
  if (!isUnsupported || hasPrompted) return;
  hasPrompted = true;
  showAlert({
    title: i18n.string(keys.appUpgrade.title),
    message: i18n.string(keys.appUpgrade.message),
    buttons: [
      { label: i18n.string(keys.appUpgrade.cancelButton) },
      {
        label: i18n.string(keys.appUpgrade.upgradeButton),
        onPress: () => void openStorePage().catch(logError),
      },
    ],
  });
}
