import { isObject } from '@framework/guards/isObject';
import { images } from '@framework/ui-kit/images/images';
import type { ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { type AccordionProps, Section } from './Section';

type Props = AccordionProps & {
  /** Drawn beside the title: a field, say, which can be used without opening the section. */
  liftPropsForm?: ReactNode;
};

const isInput = (element: unknown): boolean => isObject(element) && element.tagName === 'INPUT';

/** Only a browser tells. There a blank that is typed into a field in the title presses the title, too. */
function isForField({ target }: GestureResponderEvent): boolean {
  const page = isObject(target) ? target.ownerDocument : undefined;
  return isInput(target) || (isObject(page) && isInput(page.activeElement));
}

export function Accordion({ arrowIconImage = images.arrow, liftPropsForm, titleStyle, ...props }: Props) {
  return (
    <Section
      {...props}
      afterTitle={liftPropsForm}
      arrowIconImage={arrowIconImage}
      isMeantForTitle={(press) => !isForField(press)}
      titleStyle={[ROW, titleStyle]}
    />
  );
}

const ROW = { flexDirection: 'row' } as const;
