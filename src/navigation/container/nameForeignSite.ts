import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { isCheckoutAddress } from '@/navigation/checkout/isCheckoutAddress';
import { editSelectedLeafRoute, type NavigatorState } from '@/navigation/linking/navigatorState';

const hasPage = g.object({ uri: g.string() });

/** Uses the host as the title of another site's page: a link could otherwise pass the page off as the retailer's. */
export const nameForeignSite = (state: NavigatorState): NavigatorState =>
  editSelectedLeafRoute(state, (route) => {
    const uri = validate(route.params, hasPage)?.uri;
    if (!uri || !URL.canParse(uri) || isCheckoutAddress(uri)) return route;
    return { ...route, params: { ...route.params, title: new URL(uri).host } };
  });
