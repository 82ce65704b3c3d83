import { ChoicePicker } from '@platform/controls/choicePicker';
import type { Choice } from '@platform/controls/choicePicker.types';
import { type Ref, useEffect, useId, useState } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { DownCaretIcon } from '@/components/ui/CaretIcons';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { type FieldElement, FieldError, FieldTitle, getBoxStyles, useFieldRef } from './fieldParts';

type Props<Name extends string> = {
  /** The options, each with its own value. A single one is selected automatically. */
  items: readonly Choice[];
  selectedValue?: string;
  formFieldName: Name;
  setFormField: (name: Name, value: string) => void;
  title?: string;
  /** The field's name for screen readers, if it has no title. */
  label?: string;
  required?: boolean;
  toggleContainerStyles?: StyleProp<ViewStyle>;
  errorsMessage?: string;
  onBlur?: () => void;
  ref?: Ref<FieldElement>;
};

/** A form field for one of several options. Spread the form's props for it: `{...form.picker('country')}`. */
export function FormPicker<Name extends string>({
  errorsMessage: error,
  formFieldName,
  items,
  label,
  onBlur,
  ref,
  required,
  selectedValue,
  setFormField,
  title,
  toggleContainerStyles,
}: Props<Name>) {
  const { palette, styles, theme } = useStyles(PickerStyles);
  const { control, field } = useFieldRef(ref);
  const errorId = useId();
  const [isOpen, setOpen] = useState(false);
  const name = title ?? label;
  const selected = items.find(({ value }) => value === selectedValue);

  const onlyValue = items.length === 1 ? items[0]?.value : undefined;
  useEffect(() => {
    if (onlyValue !== undefined && onlyValue !== selectedValue) setFormField(formFieldName, onlyValue);
  }, [formFieldName, onlyValue, selectedValue, setFormField]);

  return (
    <View ref={field} style={styles.container}>
      {title && (
        <FieldTitle
          hasError={Boolean(error)}
          mark={required ? i18n.string(keys.inputTitles.required) : undefined}
          title={title}
        />
      )}
      <View>
        <View
          // Hidden from screen readers, which read the system's list instead.
          aria-hidden
          style={[
            styles.box,
            styles.toggle,
            isOpen && styles.thickBox,
            toggleContainerStyles,
            error && [styles.thickBox, styles.invalid],
          ]}
        >
          <Text numberOfLines={1} style={styles.selected} type="georgia-xs">
            {selected?.label}
          </Text>
          {theme === 'light' ? (
            <Image source={assetsImages.arrowDown} style={styles.arrow} />
          ) : (
            <DownCaretIcon color={palette.iconPrimary} height={14} width={14} />
          )}
        </View>
        <ChoicePicker
          choices={items}
          error={error}
          errorId={errorId}
          label={name}
          onChoose={(value) => setFormField(formFieldName, value)}
          onClose={() => {
            setOpen(false);
            onBlur?.();
          }}
          onOpen={() => setOpen(true)}
          ref={control}
          required={required ? i18n.string(keys.accessibility.required) : undefined}
          selectedValue={selectedValue}
        />
      </View>
      <FieldError
        icon={<Image source={assetsImages.error} style={styles.errorIcon} />}
        id={errorId}
        message={error}
        name={name}
      />
    </View>
  );
}

const PickerStyles = createStyles((palette) => ({
  container: { marginBottom: 30, width: '100%' },
  ...getBoxStyles(palette),
  toggle: { alignItems: 'center', flexDirection: 'row', gap: 10, width: '100%' },
  selected: { flex: 1 },
  arrow: { height: 10, width: 15 },
  errorIcon: { height: 11, marginRight: 5, marginTop: 2, width: 13 },
}));
