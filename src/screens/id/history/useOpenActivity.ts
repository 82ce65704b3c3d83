import { use } from 'react';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { getContentPath } from '@/navigation/linking/webPagePath';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { UserActivity } from '@/records/loyalty/records.generated';
import { ID_TAB, IDContext } from '@/screens/id/AccountHome/IDContext';

const getOfferId = ({ source }: UserActivity): string | undefined =>
  source?.__typename === 'CustomerOffer' ? source.id : undefined;

async function findContentPath(activity: UserActivity): Promise<string | undefined> {
  const id = getOfferId(activity);
  if (!id) return undefined;
  const offer = (await customerOfferQuery('FreeForm', id).fetch())?.customerOffer?.offer;
  const freeForm = offer?.__typename === 'FreeForm' ? offer : undefined;
  const target = freeForm?.contentUrl || activity.mobileAppResourceId;
  return target ? getContentPath(target, activity.title ?? freeForm?.title) : undefined;
}

async function findIconPath(activity: UserActivity): Promise<string> {
  const id = getOfferId(activity);
  if (!id || !activity.mobileAppResourceId) return '/id/myicons';
  const icon = (await customerOfferQuery('Icon', id).fetch())?.customerOffer;
  return icon?.id ? `/id/myicons/${icon.id}` : '/id/exclusiveAccess';
}

/** Returns the path that an activity opens, or a function that resolves it on press. */
function getPath(activity: UserActivity): string | (() => Promise<string | undefined>) | undefined {
  const offerId = getOfferId(activity);
  const resourceId = activity.mobileAppResourceId;
  switch (activity.eventType) {
    case 'ACHIEVEMENT_ACHIEVED':
      return '/id/achievements';
    case 'EARLY_ACCESS_LINKED':
      return '/id/earlyAccess';
    case 'EXCLUSIVE_ACCESS_LINKED':
      return '/id/exclusiveAccess';
    case 'EXCLUSIVE_CONTENT_LINKED':
      return offerId ? `/id/exclusiveContent/${offerId}` : '/id/exclusiveContent';
    case 'FREE_FORM_LINKED':
      return () => findContentPath(activity);
    case 'GIFT_LINKED':
      return resourceId ? `/shop/PDP/${resourceId}` : undefined;
    case 'ICON_LINKED':
      return () => findIconPath(activity);
    case 'MOMENT_REDEEMED':
      return resourceId ? `/id/moment/${resourceId}` : '/id/moments';
    case 'ORDER_CREATED':
      return resourceId ? `/account/order/${resourceId}?orderId=${resourceId}` : '/account/orders';
    default:
      return undefined;
  }
}

/** Returns the press handler of an activity. Undefined if the activity opens nothing. */
export function useOpenActivity(activity: UserActivity): (() => void) | undefined {
  const { push } = useNavigator();
  const { setSelectedIDTab } = use(IDContext);
  const path = getPath(activity);
  const { handleOnPress: resolveAndOpen } = useAction(
    'open-activity',
    async () => (typeof path === 'function' ? path() : path),
    (resolvedPath) => resolvedPath && push(resolvedPath),
  );
  if (activity.eventType === 'CLEAN_OUT_LINKED') return () => setSelectedIDTab(ID_TAB.loyalty);
  if (typeof path === 'function') return resolveAndOpen;
  return path ? () => push(path) : undefined;
}
