import { DatePicker } from '@platform/controls/datePicker';
import type { DatePickerEvent } from '@platform/controls/datePicker.types';
import { type Ref, useId, useState } from 'react';
import { View } from 'react-native';
import { DAY_FORMAT } from '@/components/forms/birthday';
import { DownCaretIcon2, UpCaretIcon2 } from '@/components/ui/CaretIcons';
import { Text } from '@/components/ui/Text/Text';
import { formatDate, isValidStrict, toDate } from '@/core/dates/operations';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { type FieldElement, FieldError, FieldTitle, useFieldRef } from './fieldParts';

type Props<Name extends string> = {
  selectedValue: string;
  formFieldName: Name;
  setFormField: (name: Name, value: string) => void;
  title: string;
  /** Shown while the field is empty. */
  placeholder: string;
  editable?: boolean;
  errorsMessage?: string;
  onBlur?: () => void;
  ref?: Ref<FieldElement>;
};

/** A form field for a date in the past. Spread the form's props for it: `{...form.picker('birthday')}`. */
export function FormDatePicker<Name extends string>({
  editable = true,
  errorsMessage: error,
  formFieldName,
  onBlur,
  placeholder,
  ref,
  selectedValue,
  setFormField,
  title,
}: Props<Name>) {
  const { palette, styles } = useStyles(stylesFactory);
  const { control, field } = useFieldRef(ref);
  const errorId = useId();
  const [isOpen, setOpen] = useState(false);
  const color = selectedValue ? palette.textPrimary : EMPTY_COLOR;
  const Caret = isOpen ? UpCaretIcon2 : DownCaretIcon2;

  const close = (event: DatePickerEvent) => {
    setOpen(false);
    if (event.type === 'set') setFormField(formFieldName, formatDate(event.date, DAY_FORMAT));
    if (event.type === 'cleared') setFormField(formFieldName, '');
    onBlur?.();
  };

  return (
    <View ref={field}>
      <FieldTitle title={title} />
      <View style={[styles.field, { borderColor: error ? ERROR_COLOR : color }]}>
        <Text
          accessibilityLabel={`${title}, ${selectedValue || placeholder}`}
          // Hidden from screen readers, which read the system's calendar instead.
          aria-hidden={editable}
          color={selectedValue ? palette.textPrimary : HINT_COLOR}
          type="georgia-xs"
        >
          {selectedValue || placeholder}
        </Text>
        {editable && <Caret color={color} />}
        {editable && (
          <DatePicker
            clearLabel={i18n.string(keys.creditCard.remove)}
            date={isValidStrict(selectedValue, DAY_FORMAT) ? toDate(selectedValue, DAY_FORMAT) : undefined}
            error={error}
            errorId={errorId}
            label={title}
            onEvent={close}
            onOpen={() => setOpen(true)}
            ref={control}
            startsAt={INITIAL_DATE}
          />
        )}
      </View>
      <FieldError icon={null} id={errorId} message={error} name={title} />
    </View>
  );
}

const INITIAL_DATE = new Date(2000, 0, 1);
const EMPTY_COLOR = '#D9D9D9';
const HINT_COLOR = '#828282';
const ERROR_COLOR = '#D33636';

const stylesFactory = createStyles({
  field: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 42,
    justifyContent: 'space-between',
    minWidth: 160,
    paddingHorizontal: 12,
  },
});
