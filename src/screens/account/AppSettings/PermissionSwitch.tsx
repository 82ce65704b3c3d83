import { showAlert } from '@platform/alert';
import { openDeviceSettings } from '@platform/deviceSettings';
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
  /** Of the question that leads to the device's settings. */
  alertTitle: string;
};

/** What only the device's settings can change. */
const leadToSettings = (title: string) =>
  showAlert({
    title,
    message: i18n.string(keys.appSettings.deviceSettings),
    buttons: [
      { label: i18n.string(keys.appSettings.ok), onPress: () => openDeviceSettings().catch(logError) },
      { label: i18n.string(keys.appSettings.cancel) },
    ],
  });

/** Asks for a permission as long as the device lets the app ask. */
export function PermissionSwitch({ accessor, alertTitle, ...setting }: Props) {
  const [status, request] = usePermission(accessor);
  const change = (isWanted: boolean) => {
    if (isWanted && status === RESULTS.DENIED) request().catch(logError);
    else leadToSettings(alertTitle);
  };
  return <SettingSwitch {...setting} onValueChange={change} value={status === RESULTS.GRANTED} />;
}
