import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action, imageField } from '@framework/engagement/blocks/fields';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import type { Story } from '@framework/engagement/records';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { eachOf, fieldsOf, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

const ingredient = fieldsOf({
  text: readText,
  thumbnail: fieldsOf({ source: imageField, customSize: readImageStyle }),
  link: fieldsOf({ actions: action }),
  /** The shop's product id. */
  productId: readText,
});

/** A list of ingredients, one per line, each with its image and link. */
export const RecipeBlock = defineBlock(
  { items: eachOf(ingredient), containerStyle: readBoxStyle, textStyle: readTextStyle },
  memo(function RecipeBlock({ containerStyle, items = [], textStyle }) {
    const { handleAction, post } = useContext(EngagementContext);
    return (
      <View style={containerStyle}>
        {items.map(({ link, text, thumbnail }, index) => {
          const actions = link?.actions;
          return (
            <Pressable
              accessibilityRole={actions?.type ? 'link' : undefined}
              // A screen reader would announce an ingredient without a link as disabled.
              accessible={Boolean(actions?.type)}
              activeOpacity={0.8}
              disabled={!actions?.type}
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no ids and are never reordered.
              key={index}
              onPress={() => handleAction?.({ ...actions, ...post })}
              style={styles.row}
            >
              {thumbnail?.source ? (
                <View style={styles.thumbnail}>
                  <ImageBlock imageStyle={[styles.image, thumbnail.customSize]} source={thumbnail.source} />
                </View>
              ) : (
                !link && <View style={styles.indent} />
              )}
              <View style={styles.text}>
                <TextBlock text={text} textStyle={[styles.label, textStyle, link && styles.linked]} />
              </View>
            </Pressable>
          );
        })}
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  indent: { width: 27 },
  linked: { textDecorationLine: 'underline' },
  image: { height: 20, width: 20 },
  row: { flexDirection: 'row', marginBottom: 10 },
  text: { ...REMAINING_WIDTH, justifyContent: 'center' },
  thumbnail: { alignItems: 'center', marginRight: 7, paddingTop: 2, width: 20 },
  label: { fontSize: 13 },
});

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

const NO_CARD = {};

/** A button that opens all products on the story's ingredient list. */
export const ShopIngredientsBlock = defineBlock(
  {
    ...CTABlock.read.fields,
    /** `value` is the start of the URL, followed by the ingredients' ids. */
    actions: action,
  },
  memo(function ShopIngredientsBlock({ actions, ...rest }) {
    const { story } = useContext(EngagementContext);
    const value = actions?.value && actions.value + getProductParameters(story);
    return (
      // Omits the enclosing card's action, so that the button follows its own.
      <CardContext value={NO_CARD}>
        <CTABlock {...rest} actions={{ type: 'deep-link', value }} />
      </CardContext>
    );
  }),
);
