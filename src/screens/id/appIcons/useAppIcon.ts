import { showAlert } from '@platform/device/alert';
import { setAppIcon } from '@platform/device/appIcon';
import { useEffect } from 'react';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { getAppIconName } from '@/theme/images/appIcons';
import { type AppIcon, defaultIcon } from './appIcon';

async function saveSelectedIcon(id: string): Promise<void> {
  await setStorageValue(AsyncStorageKeys.ActiveIconId, id);
  setStoreFlag('activeIconId', id);
  sendAnalyticsEvent({ eventType: 'app_icon_set', app_icon_id: id });
}

/** Sets the app's icon on the home screen, or restores the default one if the icon is already active. */
async function updateIcon({ fileKey, id }: AppIcon, isActive: boolean): Promise<void> {
  if (fileKey === defaultIcon.fileKey) {
    // Stored first, since some launchers close the app when its icon changes.
    await saveSelectedIcon(id);
    await setAppIcon();
  } else if (isActive) {
    await setAppIcon();
    await saveSelectedIcon(defaultIcon.id);
  } else {
    await setAppIcon(getAppIconName(fileKey ?? undefined));
    await saveSelectedIcon(id);
  }
  showAlert({
    title: i18n.string(keys.myIcons.card.iconChangedTitle),
    message: i18n.string(keys.myIcons.card.iconChangedMessage),
    buttons: [{ label: i18n.string(keys.appSettings.ok) }],
  });
}

/** Loads the selected icon from the device into the global store, for screens that a link can open first. */
export function useLoadActiveIcon(): void {
  const isRestored = useStoreFlag('activeIconId') !== undefined;
  useEffect(() => {
    if (isRestored) return;
    getStorageValue(AsyncStorageKeys.ActiveIconId)
      .then((id) => setStoreFlag('activeIconId', id ?? defaultIcon.id))
      .catch(logError);
  }, [isRestored]);
}

/** Returns whether an icon is the current one, and the props of the button that sets or removes it. */
export function useAppIcon(icon: AppIcon) {
  const activeId = useStoreFlag('activeIconId');
  const isDefault = icon.fileKey === defaultIcon.fileKey;
  // If the member also has the default icon as an offer, that offer has another id.
  const isActive = activeId === icon.id || (isDefault && activeId === defaultIcon.id);
  const { handleOnPress: change, loading: isChanging } = useAction('change-icon', () =>
    updateIcon(icon, isActive),
  );
  const { setIcon, unsetIcon } = keys.myIcons.card;
  const label = i18n.string(isActive ? unsetIcon : setIcon);
  /** The default icon can't be removed, since the app needs one. */
  const isFixed = isActive && isDefault;
  return {
    isActive,
    buttonProps: {
      accessibilityLabel: label,
      accessibilityRole: 'button' as const,
      disabled: isFixed || isChanging,
      onPress: change,
    },
    labelProps: { isActive, isFixed, label },
  };
}
