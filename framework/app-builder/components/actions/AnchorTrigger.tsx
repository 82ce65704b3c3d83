import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useScrollToAnchor } from '../anchors';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & { anchorHref?: string };

/** Scrolls to an anchor on the same page. */
function BaseAnchorTrigger({ anchorHref, ...area }: Props) {
  const scrollToAnchor = useScrollToAnchor();
  const scroll = () => {
    if (anchorHref) scrollToAnchor(anchorHref);
  };
  return <TriggerArea accessibilityRole="link" {...area} onPress={scroll} />;
}

export const AnchorTrigger = bindComponent(BaseAnchorTrigger, { anchorHref: 'text' });
