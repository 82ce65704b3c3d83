import { showAlert } from '@platform/device/alert';
import { setAppIcon } from '@platform/device/appIcon';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { analytics } from '@/reports/analytics/analytics';
import { iconKeyToFileKey } from '@/theme/images/appIcons';
import { type AppIcon, defaultIcon } from './appIcon';

async function saveSelectedIcon(id: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.ActiveIconId, id);
  setStoreFlag('activeIconId', id);
  analytics.screen.logTarvikEvent({ eventType: 'app_icon_set', app_icon_id: id });
}

/** Loads the selected icon from storage into the global store. */
export async function restoreIcon(): Promise<void> {
  const id = await getStorageValue(AsyncStorageKeys.ActiveIconId);
  setStoreFlag('activeIconId', id ?? defaultIcon.id);
}

/** Sets the app's icon on the home screen, or restores the default one if the icon is already active. */
export async function updateIcon({ fileKey, id }: AppIcon, isActive: boolean): Promise<void> {
  if (fileKey === defaultIcon.fileKey) {
    // Stored first, since some launchers close the app when its icon changes.
    await saveSelectedIcon(id);
    await setAppIcon();
  } else if (isActive) {
    await setAppIcon();
    await saveSelectedIcon(defaultIcon.id);
  } else {
    await setAppIcon(iconKeyToFileKey(fileKey ?? undefined));
    await saveSelectedIcon(id);
  }
  showAlert({
    title: i18n.string(keys.myIcons.card.iconChangedTitle),
    message: i18n.string(keys.myIcons.card.iconChangedMessage),
    buttons: [{ label: i18n.string(keys.appSettings.ok) }],
  });
}
