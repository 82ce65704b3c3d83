import type { ComponentProps } from 'react';
import { Gap } from '@/components/ui/Gap';
import { ShowMore } from '@/navigation/page/ShowMore';

/** The end of a product list: a button to load more, and some space. */
export const PIPListFooter = (props: ComponentProps<typeof ShowMore>) => (
  <>
    <ShowMore {...props} size={12} textType="proxima-regular-xs" />
    <Gap height={60} />
  </>
);
