import { useActivatedRoute } from '@framework/app-builder/app-interface/route';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

const TAGS = ['RoutingZone'];

/** Lets the parts inside read the route that the page is shown on. */
const BaseRoutingZone = ({ children, ...view }: CommonProps) => (
  <View {...view} ref={useAnchorRef(view.nativeID)}>
    <SelectiveContextProvider tags={TAGS} value={useActivatedRoute()}>
      {children}
    </SelectiveContextProvider>
  </View>
);

export const RoutingZone = bindComponent(BaseRoutingZone, {});
