import { defineBlock, getLabelProps } from '@framework/engagement/blocks/defineBlock';
import { Columns } from '@framework/engagement/blocks/layout/Columns';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { eachOf, fieldsOf, ignored, readNumber } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ImageItem, imageItem, imageItemOptions, itemTextStyles } from './ImageItem';

/** Images with text, in columns. */
export const ImageGrid = defineBlock(
  {
    ...itemTextStyles,
    items: eachOf(fieldsOf({ ...imageItem.fields, /** Only for carousels. */ additional: ignored })),
    options: fieldsOf({
      ...imageItemOptions,
      itemRadius: readNumber,
      numColumns: readNumber,
      spaceBetweenHorizontal: readNumber,
      spaceBetweenVertical: readNumber,
    }),
    containerStyle: readBoxStyle,
  },
  memo(function ImageGrid(props) {
    const { cid, containerStyle, items = [], options = {} } = props;
    const { width: windowWidth } = useWindowDimensions();
    const insets = getHorizontalInsets(containerStyle, props.cardContainerStyle);
    return (
      <View style={containerStyle}>
        <View {...getLabelProps(props)}>
          <Columns
            items={items}
            renderCell={(item) => (
              <ImageItem
                cid={cid}
                item={item}
                textStyles={props}
                options={options}
                reportsClicks={props.reportsClicks}
                style={{
                  backgroundColor: options.backgroundColor,
                  borderRadius: options.itemRadius,
                  marginBottom: toNumber(options.spaceBetweenVertical),
                }}
              />
            )}
            columnGap={toNumber(options.spaceBetweenHorizontal)}
            columns={Math.floor(toNumber(options.numColumns)) || 2}
            width={windowWidth - insets}
          />
        </View>
      </View>
    );
  }),
);
