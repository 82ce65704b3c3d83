import { GridItem, type PictureItem } from '@framework/engagement/blocks/image/GridItem';
import type { ItemTextStyles } from '@framework/engagement/blocks/image/ItemTexts';
import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { useCarouselContext } from '@framework/engagement/render/contexts';
import { listRecords } from '@framework/engagement/service/listRecords';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { type Role, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BlockCarousel } from './BlockCarousel';
import type { CarouselRecord } from './CarouselRecord';

type CounterStyles = { pageCounterStyle?: StyleProp<ViewStyle>; pageNumberStyle?: StyleProp<TextStyle> };

type Props = CarouselRecord &
  CounterStyles &
  Omit<ItemTextStyles, 'eyebrowStyle'> & {
    items?: readonly PictureItem[];
    pageCounter?: boolean;
    cid?: string;
    plausibleService?: PlausibleService;
    accessibilityLabel?: string;
    accessibilityRole?: Role;
  };

/** A carousel of pictures with their texts. */
export const ImageCarouselBlock = memo(function ImageCarouselBlock(record: Props) {
  const { accessibilityLabel, accessibilityRole, cid, items, options = {}, plausibleService } = record;
  const look = {
    additionalStyle: record.additionalStyle,
    headerStyle: record.headerStyle,
    textStyle: record.textStyle,
  };
  return (
    <View
      accessible={isAccessible(accessibilityLabel, accessibilityRole)}
      aria-label={accessibilityLabel}
      role={accessibilityRole}
    >
      <BlockCarousel
        record={record}
        renderSlide={(item) => (
          <GridItem
            cid={cid}
            item={item}
            look={look}
            options={options}
            plausibleService={plausibleService}
            style={styles.slide}
          />
        )}
        slides={listRecords(items)}
      >
        {record.pageCounter && <PageCounter {...record} />}
      </BlockCarousel>
    </View>
  );
});

function PageCounter({ pageCounterStyle, pageNumberStyle }: CounterStyles) {
  const { currentItem, totalItems } = useCarouselContext();
  return (
    <View style={pageCounterStyle}>
      <Text style={[styles.number, pageNumberStyle]}>{`${currentItem} / ${totalItems}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flexGrow: 1 },
  number: { color: '#000', fontFamily: 'Arial', fontSize: 17, fontWeight: '500', letterSpacing: 1 },
});
