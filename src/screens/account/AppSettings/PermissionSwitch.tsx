import { showAlert } from '@platform/device/alert';
import { openDeviceSettings } from '@platform/device/deviceSettings';
import { useState } from 'react';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { type PermissionAccessor, RESULTS } from '@/state/permissions/permissions';
import { usePermission } from '@/state/permissions/usePermission';
import { SettingSwitch } from './SettingSwitch';

type Props = {
  accessor: PermissionAccessor;
  color?: string;
  info: string;
  title: string;
  /** The title of the alert that offers to open the device's settings. */
  alertTitle: string;
};

/** Offers to open the device's settings, for a change that the app can't make itself. */
const offerSettings = (title: string) =>
  showAlert({
    title,
    message: i18n.string(keys.appSettings.deviceSettings),
    buttons: [
      { label: i18n.string(keys.appSettings.ok), onPress: () => openDeviceSettings().catch(logError) },
      { label: i18n.string(keys.appSettings.cancel) },
    ],
  });

/** The switch of a permission. If the app can't request the permission, it offers to open the device's settings. */
export function PermissionSwitch({ accessor, alertTitle, ...setting }: Props) {
  const [status, request] = usePermission(accessor);
  const [isOn, setOn] = useState(false);
  // The permission is checked again whenever the app returns to the foreground. Until then, the switch keeps its
  // position.
  if (status !== RESULTS.LOADING && isOn !== (status === RESULTS.GRANTED)) setOn(!isOn);
  const change = async (isWanted: boolean) => {
    // The phone's permission dialog may be about to open.
    if (status === RESULTS.LOADING) return;
    const canRequest = isWanted && status === RESULTS.DENIED;
    // Only a new request reveals that the phone no longer opens its dialog.
    if (!canRequest || (await request()) === RESULTS.BLOCKED) offerSettings(alertTitle);
  };
  return (
    <SettingSwitch
      {...setting}
      onValueChange={(isWanted) => void change(isWanted).catch(logError)}
      value={isOn}
    />
  );
}
