import { setPortalLoader } from '@framework/engagement/portals';

setPortalLoader(() => import('@/screens/discover/portals/registerPortals'));
