import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import type { ComponentProps } from 'react';

/** An accordion. Its content comes from the parts inside it, so the `content` prop is left out. */
const BaseSerializableAccordion = ({
  content: _,
  liftPropsForm: __,
  ...more
}: ComponentProps<typeof Accordion>) => <Accordion {...more} />;

export const SerializableAccordion = bindComponent(BaseSerializableAccordion, { text: ['title'] });
