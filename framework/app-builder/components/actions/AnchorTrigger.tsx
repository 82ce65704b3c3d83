import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { scrollToAnchor } from '../anchors';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & { anchorHref?: string };

/** Leads to another place of the same page. */
const BaseAnchorTrigger = ({ anchorHref, ...area }: Props) => (
  <TriggerArea
    accessibilityRole="link"
    {...area}
    onPress={() => {
      if (anchorHref) scrollToAnchor(anchorHref);
    }}
  />
);

export const AnchorTrigger = bindComponent(BaseAnchorTrigger, { text: ['anchorHref'] });
