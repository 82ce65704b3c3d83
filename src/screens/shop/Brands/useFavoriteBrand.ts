import { useRef, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useFavoriteBrandsSetMutation } from '@/backend/loyalty/queries/customerChanges';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { tellFailure } from '@/screens/product/tellFailure';
import { addBrand, type Brand, isBrandEntry, removeBrand } from './brandNames';

/** Marks brands as a member's favourites, and takes the mark off again; one at a time, since the whole list is saved. */
export function useFavoriteBrand() {
  const { data: customer } = useVoskCustomerQuery();
  const { isBlackTier, secondaryHexColor, tierColor } = useTierInfo();
  const { mutateAsync: save } = useFavoriteBrandsSetMutation();
  const isSaving = useRef(false);
  const [savingId, setSavingId] = useState<string>();

  async function toggleFavorite(brand: Brand): Promise<void> {
    if (!customer || isSaving.current) return;
    isSaving.current = true;
    setSavingId(brand.id);
    const entries = customer.preferredBrands ?? [];
    const isFavorite = entries.some((entry) => isBrandEntry(brand, entry));
    await save((isFavorite ? removeBrand : addBrand)(entries, brand)).catch(tellFailure);
    isSaving.current = false;
    setSavingId(undefined);
  }

  return {
    /** Only members whom the back-end knows have favourites. */
    canFavorite: Boolean(customer),
    /** That of their tier. */
    heartColor: isBlackTier ? secondaryHexColor : tierColor,
    /** Of the brand whose mark is being saved. */
    savingId,
    toggleFavorite,
  };
}

export type FavoriteBrands = ReturnType<typeof useFavoriteBrand>;
