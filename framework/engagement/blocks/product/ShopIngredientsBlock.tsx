import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { memo, useContext } from 'react';
import { RecipeBlock } from './RecipeBlock';

/** Returns the product ids of a story's first ingredient list as URL parameters, or an empty string. */
function getProductParameters(story?: Story): string {
  const recipe = filterObjects(story?.private_blocks).find(
    ({ private_type }) => private_type === 'RecipeList',
  );
  if (!recipe) return '';
  const { items = [] } = RecipeBlock.read(recipe) ?? {};
  const ids = items.flatMap(({ productId }) => (productId ? `id=${productId}` : []));
  return ids.join('&');
}

/** A button that opens all products on the story's ingredient list. */
export const ShopIngredientsBlock = defineBlock(
  {
    ...CTABlock.read.fields,
    /** `value` is the start of the URL, followed by the ingredients' ids. */
    actions: action,
  },
  memo(function ShopIngredientsBlock({ actions, ...rest }) {
    const { story } = useContext(EngagementContext);
    const { id, name } = usePostInfo();
    const value = actions?.value && actions.value + getProductParameters(story);
    return (
      // Omits the enclosing card's action, so that the button follows its own.
      <CardContext value={{ id, name }}>
        <CTABlock {...rest} actions={{ type: 'deep-link', value }} />
      </CardContext>
    );
  }),
);
