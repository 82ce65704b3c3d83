import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { type ComponentProps, useContext } from 'react';
import type { CommonProps } from '../commonProps';
import { PageFeedContext } from '../pageFeed';
import { TriggerArea, useDoubleTapGuard } from '../TriggerArea';

/** A link on a page. The feed opens its URL. */
type Props = Omit<ComponentProps<typeof TriggerArea>, 'onPress'> & {
  href?: string;
  /** A link to a new tab does nothing, since the app has no such tabs. */
  openInNewTab?: boolean;
};

function BaseLinkTrigger({ href, openInNewTab, ...area }: Props) {
  const { openLink } = useContext(PageFeedContext);
  const isNewPress = useDoubleTapGuard();
  const follow = () => {
    if (href && !openInNewTab && isNewPress()) openLink?.(href);
  };
  return <TriggerArea accessibilityRole="link" {...area} onPress={follow} />;
}

/** Opens a link like `LinkTrigger`, and is dimmed while pressed. */
const BaseLinkOpacityTrigger = (props: Props) => <BaseLinkTrigger activeOpacity={0.2} {...props} />;

/** Leaves the screen that shows the page. */
function BaseBackTrigger(area: CommonProps) {
  const { goBack } = useContext(PageFeedContext);
  return <TriggerArea {...area} onPress={() => goBack?.()} />;
}

const linkBindings = { openInNewTab: 'boolean', href: 'text' } as const;

export const LinkTrigger = bindComponent(BaseLinkTrigger, linkBindings);
export const LinkOpacityTrigger = bindComponent(BaseLinkOpacityTrigger, linkBindings);
export const BackTrigger = bindComponent(BaseBackTrigger, {});
