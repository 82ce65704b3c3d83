import type { FilterItem } from '@framework/shop-records/legacyRecords';
import { NavArrow } from '@framework/ui-kit/NavArrow';
import { color } from '@framework/ui-kit/style/palette';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { ReactElement } from 'react';
import { FlatList, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ApplyButton, type ApplyButtonProps } from './ApplyButton';
import { CloseButton, type CloseButtonProps } from './CloseButton';
import { levelStyles } from './levelStyles';
import type { FilterValue } from './selection';

export type SecondLevelProps = ApplyButtonProps &
  CloseButtonProps & {
    onClose?: () => void;
    /** Defaults to the filter's title. */
    secondLevelTitle?: string;
    /** Shows a close button if the filters can be closed. */
    secondLevelShowClose?: boolean;
    secondLevelShowApply?: boolean;
    secondLevelHeaderStyle?: StyleProp<ViewStyle>;
    secondLevelTitleStyle?: StyleProp<TextStyle>;
    optionsFooterStyles?: StyleProp<ViewStyle>;
  };

type Props = SecondLevelProps & {
  filter: FilterItem;
  onApply: () => void;
  onBack: () => void;
  renderValue: (row: { item: FilterValue; index: number }) => ReactElement;
};

/** The values of one filter, below a header with a back button. */
export function SecondLevel({ filter, onBack, onClose, renderValue, ...props }: Props) {
  const showsApply = props.secondLevelShowApply;
  return (
    <View style={levelStyles.level}>
      <View>
        <Pressable
          accessibilityHint={kitI18n.string(translationKeys.tarvik.filterListDefaults.hintBack)}
          accessibilityLabel={filter.title}
          accessibilityRole="button"
          onPress={onBack}
          style={[levelStyles.header, props.secondLevelHeaderStyle]}
        >
          <View style={levelStyles.side}>
            <NavArrow color={color.gray} style={styles.arrow} />
          </View>
          <Text numberOfLines={1} style={[levelStyles.title, styles.title, props.secondLevelTitleStyle]}>
            {props.secondLevelTitle ?? filter.title}
          </Text>
          <View style={levelStyles.side} />
        </Pressable>
        {onClose && props.secondLevelShowClose && <CloseButton {...props} onClose={onClose} />}
      </View>
      <FlatList
        data={filter.values}
        keyExtractor={(_, index) => String(index)}
        ListFooterComponent={
          showsApply ? <View style={[levelStyles.footer, props.optionsFooterStyles]} /> : undefined
        }
        renderItem={renderValue}
        style={levelStyles.level}
      />
      {showsApply && <ApplyButton {...props} />}
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: { marginLeft: 15, transform: [{ rotate: '180deg' }] },
  title: { fontWeight: 'bold' },
});
