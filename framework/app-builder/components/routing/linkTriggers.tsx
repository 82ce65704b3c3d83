import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ComponentProps } from 'react';
import { TriggerArea, useDoubleTapGuard } from '../TriggerArea';
import type { LinkingMethods } from './LinkingMethods';

/** A link on a page. `linkingMethods` opens its URL. */
type Props = Omit<ComponentProps<typeof TriggerArea>, 'onPress'> & {
  href?: string;
  linkingMethods?: LinkingMethods;
  /** A link to a new tab does nothing, since the app has no such tabs. */
  openInNewTab?: boolean;
};

function BaseLinkTrigger({ href, linkingMethods, openInNewTab, ...area }: Props) {
  const isNewPress = useDoubleTapGuard();
  const follow = () => {
    if (href && !openInNewTab && isNewPress()) linkingMethods?.handleDeepLink?.({ url: href });
  };
  return <TriggerArea accessibilityRole="link" {...area} onPress={follow} />;
}

/** Opens a link like `LinkTrigger`, and is dimmed while pressed. */
const BaseLinkOpacityTrigger = (props: Props) => <BaseLinkTrigger activeOpacity={0.2} {...props} />;

const linkBindings = { openInNewTab: 'boolean', href: 'text' } as const;

export const LinkTrigger = bindComponent(BaseLinkTrigger, linkBindings);
export const LinkOpacityTrigger = bindComponent(BaseLinkOpacityTrigger, linkBindings);
