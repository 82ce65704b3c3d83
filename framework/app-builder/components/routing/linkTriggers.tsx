import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Pressable } from '@platform/pressable';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { usePress } from '../usePress';
import type { LinkingMethods } from './LinkingMethods';

/** A link on a page, which the feed follows. */
type Link = {
  href?: string;
  linkingMethods?: LinkingMethods;
  /** A link to a new tab does nothing, since the app has no such tabs. */
  openInNewTab?: boolean;
};

function follow({ href, linkingMethods, openInNewTab }: Link): void {
  if (href && !openInNewTab) linkingMethods?.handleDeepLink?.({ url: href });
}

const BaseLinkTrigger = ({ href, linkingMethods, openInNewTab, ...area }: CommonProps & Link) => (
  <TriggerArea
    accessibilityRole="link"
    {...area}
    onPress={() => follow({ href, linkingMethods, openInNewTab })}
  />
);

/** Opens a link as `LinkTrigger` does, and dims while it is pressed. */
const BaseLinkOpacityTrigger = ({
  href,
  linkingMethods,
  openInNewTab,
  ...area
}: CommonProps & Link & { activeOpacity?: number }) => (
  <Pressable
    accessibilityRole="link"
    {...area}
    onPress={usePress(() => follow({ href, linkingMethods, openInNewTab }))}
    ref={useAnchorRef(area.nativeID)}
  />
);

const link = { text: ['href'] } as const;

export const LinkTrigger = bindComponent(BaseLinkTrigger, link);
export const LinkOpacityTrigger = bindComponent(BaseLinkOpacityTrigger, link);
