import { BRANDS_LINK_MAP } from '@/core/enums/brands';
import { removeNonAlphaNumeric } from '@/core/utilities/text';

/** The page of everything by a maker; nothing for one without a name. */
export function getVendorPath(vendor: string): string | undefined {
  const name = vendor.toLowerCase();
  const handle =
    BRANDS_LINK_MAP[removeNonAlphaNumeric(name)] ??
    name.replace(/[,'&]/g, '').replaceAll('.', '-').trim().replace(/\s/g, '-');
  return handle ? `/shop/pindex/${encodeURIComponent(handle)}` : undefined;
}
