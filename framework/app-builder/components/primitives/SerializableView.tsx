import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { AnchorView } from '../AnchorView';

export const SerializableView = bindComponent(AnchorView, {});
