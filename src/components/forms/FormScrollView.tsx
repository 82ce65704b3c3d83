import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import type { Form } from './useForm';

type Props = ScrollViewProps & { form: Pick<Form<string>, 'onRefusal'> };

/** Room for the title over the field. */
const MARGIN = 48;

/** The scrolling area around a form. It brings the first faulty field into view when the form cannot be sent. */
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
      // A tap on a button counts, though the keyboard is up.
      keyboardShouldPersistTaps="handled"
      ref={scroller}
      showsVerticalScrollIndicator={false}
      {...props}
    >
      <View ref={content}>{children}</View>
    </ScrollView>
  );
}
