import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

const TAGS = ['RoutingZone'];

/** Since pages are shown in posts, they have no route. */
const NO_ROUTE = {};

/** Provides the page's route, which is empty. */
const BaseRoutingZone = ({ children, ...view }: CommonProps) => (
  <AnchorView {...view}>
    <SelectiveContextProvider tags={TAGS} value={NO_ROUTE}>
      {children}
    </SelectiveContextProvider>
  </AnchorView>
);

export const RoutingZone = bindComponent(BaseRoutingZone, {});
