import { BRANDS_LINK_MAP } from '@/core/enums/brands';
import { removeNonAlphaNumeric } from '@/core/utilities/text';

/** Returns the path of the collection with all products of a brand. Undefined for a blank name. */
export function getVendorPath(vendor: string): string | undefined {
  const name = vendor.toLowerCase();
  const handle =
    BRANDS_LINK_MAP[removeNonAlphaNumeric(name)] ??
    name.replace(/[,'&]/g, '').replaceAll('.', '-').trim().replace(/\s/g, '-');
  return handle ? `/shop/pindex/${encodeURIComponent(handle)}` : undefined;
}
