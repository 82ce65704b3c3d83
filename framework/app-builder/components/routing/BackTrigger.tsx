import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import type { LinkingMethods } from './LinkingMethods';

type Props = CommonProps & { linkingMethods?: LinkingMethods };

/** Leaves the screen that shows the page. */
const BaseBackTrigger = ({ linkingMethods, ...area }: Props) => (
  <TriggerArea {...area} onPress={() => linkingMethods?.handleBackPress?.()} />
);

export const BackTrigger = bindComponent(BaseBackTrigger, {});
