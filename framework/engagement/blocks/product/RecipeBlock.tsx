import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action, imageField } from '@framework/engagement/blocks/fields';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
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
    const { handleAction } = useContext(EngagementContext);
    const post = usePostInfo();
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
