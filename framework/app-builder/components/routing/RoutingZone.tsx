import { useActivatedRoute } from '@framework/app-builder/app-interface/route';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

const TAGS = ['RoutingZone'];

/** Provides the page's route. */
const BaseRoutingZone = ({ children, ...view }: CommonProps) => (
  <AnchorView {...view}>
    <SelectiveContextProvider tags={TAGS} value={useActivatedRoute()}>
      {children}
    </SelectiveContextProvider>
  </AnchorView>
);

export const RoutingZone = bindComponent(BaseRoutingZone, {});
