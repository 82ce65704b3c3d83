import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import type { ComponentProps } from 'react';

/** A page says what lies in it by its parts alone. */
const BaseSerializableAccordion = ({
  content: _,
  liftPropsForm: __,
  ...more
}: ComponentProps<typeof Accordion>) => <Accordion {...more} />;

export const SerializableAccordion = bindComponent(BaseSerializableAccordion, { text: ['title'] });
