import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useContext } from 'react';
import { ModalContext } from './PageModal';

/** Closes the surrounding modal with a result. */
function BaseModalResolveTrigger({ payload, ...area }: CommonProps & { payload?: unknown }) {
  const modal = useContext(ModalContext);
  return <TriggerArea {...area} onPress={() => modal?.resolve(payload)} />;
}

function BaseModalRejectTrigger(area: CommonProps) {
  const modal = useContext(ModalContext);
  return <TriggerArea {...area} onPress={() => modal?.reject()} />;
}

export const ModalResolveTrigger = bindComponent(BaseModalResolveTrigger, { payload: 'unknown' });
export const ModalRejectTrigger = bindComponent(BaseModalRejectTrigger, {});
