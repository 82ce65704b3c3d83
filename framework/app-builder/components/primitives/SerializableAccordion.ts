import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';

export const SerializableAccordion = bindComponent(Accordion, { text: ['title'] });
