import { type AccordionProps, Section } from '@framework/ui-kit/Accordion/Section';
import { assetsImages } from '@/theme/images/assetsImages';

/** The kit's collapsible section with the app's arrow. Its content never reaches out of it. */
export function Accordion({ arrowIconImage = assetsImages.arrowRight, ...props }: AccordionProps) {
  return <Section {...props} arrowIconImage={arrowIconImage} clipsOpenContent />;
}
