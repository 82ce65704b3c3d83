import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { ViewProps } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & ViewProps & { collapsible?: boolean };

/** Keeps its children clear of notches and system bars. */
const BaseSerializableSafeAreaView = ({ collapsible, ...view }: Props) => (
  <SafeAreaView {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} />
);

export const SerializableSafeAreaView = bindComponent(BaseSerializableSafeAreaView, {});
