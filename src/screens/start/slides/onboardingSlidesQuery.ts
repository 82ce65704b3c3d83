import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { isUATEnv, ONE_HOUR_IN_MS } from '@/core/constants';

/** The slides behind the start gate, as managed by the shop's editors. */
export const onboardingSlidesQuery = defineMetaobjectsQuery({
  name: 'onboarding-carousel-slides',
  type: 'onboarding_carousel_slides',
  hasVoskPrefix: false,
  // New slides are tested in one shop before every region gets its own.
  isFromWWShop: isUATEnv,
  access: 'everybody',
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});
