import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo, useContext } from 'react';
import { RecipeBlock } from './RecipeBlock';

/** The ids of the first list of ingredients in a story, as a URL has them. A post of a feed has no such list. */
function getIngredients(story?: Story): string {
  const recipe = listRecords(story?.private_blocks).find(({ private_type }) => private_type === 'RecipeList');
  if (!recipe) return '';
  const { items = [] } = RecipeBlock.read(recipe) ?? {};
  const ids = items.flatMap(({ productId }) => (productId ? `id=${productId}` : []));
  return ids.join('&');
}

/** A button that leads to everything on the story's list of ingredients. */
export const ShopIngredientsBlock = defineBlock(
  {
    ...CTABlock.read.fields,
    /** The start of the URL, which the ingredients' ids follow. */
    actions: action,
  },
  memo(function ShopIngredientsBlock({ actions, ...look }) {
    const { story } = useContext(EngagementContext);
    const { id, name, postPosition } = usePostInfo();
    const value = actions?.value && actions.value + getIngredients(story);
    return (
      // Only the post, without what a card around the button opens.
      <CardContext value={{ id, name, postPosition }}>
        <CTABlock {...look} actions={{ type: 'deep-link', value }} />
      </CardContext>
    );
  }),
);
