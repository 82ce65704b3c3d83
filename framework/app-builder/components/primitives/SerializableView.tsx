import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { View, type ViewProps } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps &
  ViewProps & {
    /** Whether the platform may leave out the view where it shows nothing itself. */
    collapsible?: boolean;
  };

const BaseSerializableView = ({ collapsible, ...view }: Props) => (
  <View {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} />
);

export const SerializableView = bindComponent(BaseSerializableView, {});
