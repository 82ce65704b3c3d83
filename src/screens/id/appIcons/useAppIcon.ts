import { useStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { type AppIcon, defaultIcon } from './appIcon';
import { updateIcon } from './updateIcon';

/** Returns whether an icon is the current one, and the action that sets or removes it. */
export function useAppIcon(icon: AppIcon) {
  const activeId = useStoreFlag('activeIconId');
  const isDefault = icon.fileKey === defaultIcon.fileKey;
  // If the member also has the default icon as an offer, that offer has another id.
  const isActive = activeId === icon.id || (isDefault && activeId === defaultIcon.id);
  const { handleOnPress: change, loading: isChanging } = useAction('change-icon', () =>
    updateIcon(icon, isActive),
  );
  const { setIcon, unsetIcon } = keys.myIcons.card;
  return {
    change,
    /** The default icon can't be removed, since the app needs one. */
    isActiveDefaultIcon: isActive && isDefault,
    isActive,
    isChanging,
    label: i18n.string(isActive ? unsetIcon : setIcon),
  };
}
