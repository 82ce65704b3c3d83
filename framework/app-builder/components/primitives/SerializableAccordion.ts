import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Accordion } from '@framework/ui-kit';

export const SerializableAccordion = bindComponent(Accordion, { text: ['title'] });
