import { View, type ViewProps } from 'react-native';
import { useAnchorRef } from './anchors';

type Props = ViewProps & {
  /** React Native's `collapsable`, as published pages spell it. */
  collapsible?: boolean;
};

/** The outer view of a component. Links on the page can scroll to it by its `nativeID`. */
export const AnchorView = ({ collapsible, ...view }: Props) => (
  <View {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} />
);
