import { useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import type { Form } from './useForm';

type Props = ScrollViewProps & { form: Pick<Form<string>, 'scrollToField'> };

/** The space that a field's title needs above the field. */
const TITLE_HEIGHT = 48;

/** The scroll view around a form. If the form can't be sent, it scrolls to the first invalid field. */
export function FormScrollView({ children, form, ...props }: Props) {
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  useImperativeHandle(form.scrollToField, () => (field) => {
    if (!content.current) return;
    field.measureLayout(content.current, (_left, top) =>
      scrollView.current?.scrollTo({ y: Math.max(0, top - TITLE_HEIGHT) }),
    );
  });

  return (
    <ScrollView
      // The first tap on a button counts, even while the keyboard is open.
      keyboardShouldPersistTaps="handled"
      ref={scrollView}
      showsVerticalScrollIndicator={false}
      {...props}
    >
      <View ref={content}>{children}</View>
    </ScrollView>
  );
}
