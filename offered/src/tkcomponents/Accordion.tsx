import { type AccordionProps, Section } from '@offered/framework/ui-kit/Accordion/Section';
import { assetsImages } from '@/theme/images/assetsImages';

/** The UI kit's collapsible section with the app's arrow. Content that is too large is cut off. */
export function Accordion({ arrowIconImage = assetsImages.arrowRight, ...props }: AccordionProps) {
  return <Section {...props} arrowIconImage={arrowIconImage} clipsOpenContent />;
}
