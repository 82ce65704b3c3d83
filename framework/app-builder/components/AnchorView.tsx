import { View, type ViewProps } from 'react-native';
import { useAnchorRef } from './anchors';

type Props = ViewProps & {
  /** Whether the platform may flatten the view if it renders nothing itself. */
  collapsible?: boolean;
};

/** The outer view of a component. Links on the page can scroll to it by its `nativeID`. */
export const AnchorView = ({ collapsible, ...view }: Props) => (
  <View {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} />
);
