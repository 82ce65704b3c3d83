import { NavArrow } from '@framework/ui-kit/NavArrow';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ReactNode, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { SelectorDialog, type SelectorDialogProps } from './SelectorDialog';
import { type SelectorItem, SelectorList, type SelectorListStyles } from './SelectorList';
import { style as styles } from './styles';

type Props = SelectorDialogProps &
  SelectorListStyles & {
    items: readonly SelectorItem[];
    /** The value of the selected item. The button shows another item only when this changes. */
    selectedValue?: string;
    onValueChange?: (value: string) => void;
    /** Shown while no item is selected. */
    placeholder?: string;
    renderDropdownArrow?: () => ReactNode;
    style?: StyleProp<ViewStyle>;
    selectButtonStyle?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
    placeholderStyle?: StyleProp<TextStyle>;
  };

/** A button that shows the selected item, and opens a dialog to select another. */
export function Selector({
  items,
  onValueChange,
  placeholder,
  renderDropdownArrow,
  selectedValue,
  style,
  ...rest
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const selected = items.find(({ value }) => value === selectedValue);
  const isPlaceholder = !selected && Boolean(placeholder);
  return (
    <View style={[styles.container, style]}>
      <Pressable
        accessibilityRole="button"
        hitSlop={{ bottom: 5, top: 5 }}
        onPress={() => setOpen(true)}
        style={[styles.selectButton, rest.selectButtonStyle]}
      >
        <Text
          numberOfLines={1}
          style={
            isPlaceholder ? [styles.placeholder, rest.placeholderStyle] : [styles.label, rest.labelStyle]
          }
        >
          {selected?.label ?? (placeholder || rest.title || items[0]?.label)}
        </Text>
        {renderDropdownArrow ? (
          renderDropdownArrow()
        ) : (
          <NavArrow height={10} style={styles.arrow} width={6} />
        )}
      </Pressable>
      <SelectorDialog {...rest} onClose={close} visible={isOpen}>
        <SelectorList
          {...rest}
          items={items}
          onSelectChange={(value) => () => {
            close();
            onValueChange?.(value);
          }}
          selectedValue={selectedValue}
        />
      </SelectorDialog>
    </View>
  );
}
