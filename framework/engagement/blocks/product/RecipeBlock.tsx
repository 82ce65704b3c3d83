import { ImageBlock, type ImageRecord } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { type EngagementAction, EngagementContext } from '@framework/engagement/render/contexts';
import { listRecords } from '@framework/engagement/service/listRecords';
import { Pressable } from '@platform/controls/pressable';
import { memo, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

type Ingredient = {
  text?: string;
  thumbnail?: { source?: ImageRecord['source']; customSize?: ImageRecord['imageStyle'] };
  link?: { actions?: EngagementAction };
  /** The shop's id of the product. */
  productId?: string;
};

export type RecipeRecord = {
  items?: readonly Ingredient[];
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A list of ingredients, one a line, each with its picture and its link. */
export const RecipeBlock = memo(function RecipeBlock({ containerStyle, items, textStyle }: RecipeRecord) {
  const { handleAction } = useContext(EngagementContext);
  return (
    <View style={containerStyle}>
      {listRecords(items).map(({ link, text, thumbnail }, place) => {
        const actions = link?.actions;
        return (
          <Pressable
            activeOpacity={0.8}
            disabled={!actions?.type}
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no names, and never change places.
            key={place}
            onPress={() => handleAction?.({ ...actions })}
            style={styles.row}
          >
            {thumbnail?.source ? (
              <View style={styles.thumbnail}>
                <ImageBlock imageStyle={[styles.picture, thumbnail.customSize]} source={thumbnail.source} />
              </View>
            ) : (
              !link && <View style={styles.indent} />
            )}
            <View style={styles.text}>
              <TextBlock text={text} textStyle={[styles.words, textStyle, link && styles.linked]} />
            </View>
          </Pressable>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  indent: { width: 27 },
  linked: { textDecorationLine: 'underline' },
  picture: { height: 20, width: 20 },
  row: { flexDirection: 'row', marginBottom: 10 },
  text: { flex: 1, justifyContent: 'center' },
  thumbnail: { alignItems: 'center', marginRight: 7, paddingTop: 2, width: 20 },
  words: { fontSize: 13 },
});
