import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useContext } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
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
