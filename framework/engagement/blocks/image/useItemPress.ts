import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import type { PlausibleService } from '@framework/engagement/services/PlausibleService';
import { useZoom } from './useZoom';

type Item = { link?: string; source?: { uri?: string } };
type Owner = { cid?: string; plausibleService?: PlausibleService };

/** The press of a picture in a grid or a carousel: its link, or else a look from close by. */
export function useItemPress({ link, source }: Item, { cid, plausibleService }: Owner) {
  const press = useConditionalAction(plausibleService);
  const { zoom, zoomView } = useZoom(source?.uri);
  const follow = () => {
    press({ link, componentId: cid });
    if (!link) zoom();
  };
  return { follow, zoomView };
}
