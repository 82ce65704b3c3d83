import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import type { EngagementBlock, Story } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { listRecords } from '@framework/engagement/service/listRecords';
import { useContext } from 'react';
import type { RecipeRecord } from './RecipeBlock';

type Props = Pick<CTARecord, 'buttonStyle' | 'containerStyle' | 'icon' | 'text' | 'textStyle'> & {
  /** The start of the address, which the ingredients' ids follow. */
  actions?: { value?: string };
};

const isRecipe = (block: EngagementBlock): block is EngagementBlock & RecipeRecord =>
  block.private_type === 'RecipeList';

/** The ids of the first list of ingredients in a story, as an address has them. */
function getIngredients(story?: Story): string | undefined {
  const recipe = listRecords(story?.private_blocks).find(isRecipe);
  if (!recipe) return undefined;
  const ids = listRecords(recipe.items).flatMap(({ productId }) => (productId ? `id=${productId}` : []));
  return ids.join('&');
}

/** A button that leads to everything on the story's list of ingredients. */
export function ShopIngredientsBlock({ actions, ...look }: Props) {
  const { story } = useContext(EngagementContext);
  const ingredients = getIngredients(story);
  const value = actions?.value && ingredients !== undefined ? actions.value + ingredients : undefined;
  return <CTABlock {...look} actions={{ type: 'deep-link', value }} />;
}
