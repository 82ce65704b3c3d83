import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { PartView } from '../PartView';

export const SerializableView = bindComponent(PartView, {});
