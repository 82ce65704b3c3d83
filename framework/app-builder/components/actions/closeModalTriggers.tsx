import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useActionCreator } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';
import { ModalReject, ModalResolve } from './modalActions';

/** Closes the surrounding modal with a result. */
function BaseModalResolveTrigger({ payload, ...area }: CommonProps & { payload?: unknown }) {
  const resolve = useActionCreator(ModalResolve);
  return <TriggerArea {...area} onPress={() => resolve(payload)} />;
}

function BaseModalRejectTrigger(area: CommonProps) {
  const reject = useActionCreator(ModalReject);
  return <TriggerArea {...area} onPress={() => reject()} />;
}

export const ModalResolveTrigger = bindComponent(BaseModalResolveTrigger, { payload: 'unknown' });
export const ModalRejectTrigger = bindComponent(BaseModalRejectTrigger, {});
