import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { TouchableOpacity } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { usePress } from '../usePress';
import type { LinkingMethods } from './LinkingMethods';

type Link = {
  href?: string;
  linkingMethods?: LinkingMethods;
  /** Such a link leads nowhere: the app has no tabs of that kind. */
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

/** The same, but it shows the press. */
const BaseLinkOpacityTrigger = ({
  href,
  linkingMethods,
  openInNewTab,
  ...area
}: CommonProps & Link & { activeOpacity?: number }) => (
  <TouchableOpacity
    accessibilityRole="link"
    {...area}
    onPress={usePress(() => follow({ href, linkingMethods, openInNewTab }))}
    ref={useAnchorRef(area.nativeID)}
  />
);

const link = { text: ['href'] } as const;

export const LinkTrigger = bindComponent(BaseLinkTrigger, link);
export const LinkOpacityTrigger = bindComponent(BaseLinkOpacityTrigger, link);
