import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { fieldsOf, ignored, type Reader, readText } from '@framework/guards/readers';
import { Accordion } from '@framework/ui-kit/Accordion/Accordion';

const image = fieldsOf({ uri: readText });

/** Reads the two rotations of the arrow, such as "-90deg" and "90deg". */
const range: Reader<[open: string, closed: string]> = (value) => {
  const [open, closed] = Array.isArray(value) ? value.map(readText) : [];
  return open && closed ? [open, closed] : undefined;
};

export const SerializableAccordion = bindComponent(Accordion, {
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
  content: ignored,
  liftPropsForm: ignored,
  openIconImage: image,
  titleImage: image,
});
