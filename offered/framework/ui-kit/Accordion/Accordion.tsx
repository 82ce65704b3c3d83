import { isObject } from '@framework/guards/isObject';
import { images } from '@framework/ui-kit/images/images';
import type { ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { type AccordionProps, Section } from './Section';

type Props = AccordionProps & {
  /** Rendered beside the title, for example a text field, which can be used without opening the section. */
  liftPropsForm?: ReactNode;
};

const isInput = (element: unknown): boolean => isObject(element) && element.tagName === 'INPUT';

/**
 * Returns whether a press belongs to a text field in the title. In a browser, typing a space into the field also
 * presses the title; phones send no such press.
 */
function isFieldPress({ target }: GestureResponderEvent): boolean {
  const ownerDocument = isObject(target) ? target.ownerDocument : undefined;
  return isInput(target) || (isObject(ownerDocument) && isInput(ownerDocument.activeElement));
}

export function Accordion({ arrowIconImage = images.arrow, liftPropsForm, titleStyle, ...props }: Props) {
  return (
    <Section
      {...props}
      afterTitle={liftPropsForm}
      arrowIconImage={arrowIconImage}
      shouldToggle={(press) => !isFieldPress(press)}
      titleStyle={[ROW, titleStyle]}
    />
  );
}

const ROW = { flexDirection: 'row' } as const;
