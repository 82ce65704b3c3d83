import { images } from '@framework/ui-kit/images/images';
import type { ReactNode } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { type AccordionProps, Section } from './Section';

type Props = AccordionProps & {
  /** Drawn beside the title: a field, say, which can be used without opening the section. */
  liftPropsForm?: ReactNode;
};

/** Only a browser tells what was pressed inside the title. */
const isInput = ({ target }: GestureResponderEvent): boolean =>
  typeof target === 'object' && target !== null && 'tagName' in target && target.tagName === 'INPUT';

export function Accordion({ arrowIconImage = images.arrow, liftPropsForm, titleStyle, ...props }: Props) {
  return (
    <Section
      {...props}
      afterTitle={liftPropsForm}
      arrowIconImage={arrowIconImage}
      isMeantForTitle={(press) => !isInput(press)}
      titleStyle={[ROW, titleStyle]}
    />
  );
}

const ROW = { flexDirection: 'row' } as const;
