import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { fieldsOf, type Reader, readText } from '@framework/guards/readers';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';
import { images } from '@framework/ui-kit/images/images';
import type { ComponentProps } from 'react';

const BaseSerializableAccordion = ({
  arrowIconImage = images.arrow,
  titleStyle,
  ...accordion
}: Omit<ComponentProps<typeof Accordion>, 'clipsOpenContent'>) => (
  <Accordion
    {...accordion}
    arrowIconImage={arrowIconImage}
    titleStyle={[{ flexDirection: 'row' }, titleStyle]}
  />
);

const image = fieldsOf({ uri: readText });

/** Reads the two rotations of the arrow, such as "-90deg" and "90deg". */
const range: Reader<[open: string, closed: string]> = (value) => {
  const [open, closed] = Array.isArray(value) ? value.map(readText) : [];
  return open && closed ? [open, closed] : undefined;
};

export const SerializableAccordion = bindComponent(BaseSerializableAccordion, {
  disableAnimation: 'boolean',
  isContentLazy: 'boolean',
  animationDuration: 'number',
  padding: 'number',
  paddingHorizontal: 'number',
  iconFormat: 'text',
  state: 'text',
  title: 'text',
  arrowIconImage: image,
  arrowRange: range,
  closedIconImage: image,
  openIconImage: image,
  titleImage: image,
});
