import { useActivatedRoute } from '@framework/app-builder/app-interface/route';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import type { CommonProps } from '../commonProps';
import { PartView } from '../PartView';

const TAGS = ['RoutingZone'];

/** Provides the page's route. */
const BaseRoutingZone = ({ children, ...view }: CommonProps) => (
  <PartView {...view}>
    <SelectiveContextProvider tags={TAGS} value={useActivatedRoute()}>
      {children}
    </SelectiveContextProvider>
  </PartView>
);

export const RoutingZone = bindComponent(BaseRoutingZone, {});
