import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import type { Form } from './useForm';

type Props = ScrollViewProps & { form: Pick<Form<string>, 'onRefusal'> };

/** The space that a field's title needs above the field. */
const MARGIN = 48;

/** The scroll view around a form. If the form can't be sent, it scrolls to the first invalid field. */
export function FormScrollView({ children, form: { onRefusal }, ...props }: Props) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  useEffect(
    () =>
      onRefusal((faulty) => {
        if (!content.current) return;
        faulty.measureLayout(content.current, (_left, top) =>
          scroller.current?.scrollTo({ y: Math.max(0, top - MARGIN) }),
        );
      }),
    [onRefusal],
  );

  return (
    <ScrollView
      // The first tap on a button counts, even while the keyboard is open.
      keyboardShouldPersistTaps="handled"
      ref={scroller}
      showsVerticalScrollIndicator={false}
      {...props}
    >
      <View ref={content}>{children}</View>
    </ScrollView>
  );
}
