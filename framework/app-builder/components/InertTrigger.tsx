import { bindComponent } from '../dql/binding/bindComponent';
import type { CommonProps } from './commonProps';
import { TriggerArea } from './TriggerArea';

/** A button for something that pages of this app can't do, such as sending a review. */
export const InertTrigger = bindComponent(
  (area: CommonProps) => <TriggerArea {...area} onPress={() => {}} />,
  {},
);
