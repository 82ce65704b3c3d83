import type { ComponentProps } from 'react';
import { DevMenuModal } from './DevMenuModal';
import { VersionOverlay } from './VersionOverlay';

/** Renders the developer menu above the app: the badge, and the menu that it opens. */
export default function DevMenuLayer(overlay: ComponentProps<typeof VersionOverlay>) {
  return (
    <>
      <VersionOverlay {...overlay} />
      <DevMenuModal />
    </>
  );
}
