import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual } from '@services/engagement/bilingual';
import { black, textStyles } from '@services/engagement/magazine/styles';
import { component, type PageComponent } from '../component';
import { bilingualBound, buttonView, column, head, inBothLanguages, origin, text } from './sharedComponents';

/* A published page with a form for feedback to the retailer. */

const IS_SENT = bind('{{ $(Form).result }}');

/** Shows a field's error once the shopper has left the field or tried to submit the form. */
const getVisibleError = (field: string) => {
  const error = `{{ $(Form).errors.${field} }}`;
  const changedError = `{{ $(Form).touched.${field} | ifElse :${error} :"" }}`;
  const visibleError = `{{ $(Form).focusedInput | isEqualTo :"${field}" | ifElse :"" :${changedError} }}`;
  return bind(`{{ $(Form).values.wasChecked | onError :"" | ifElse :${error} :${visibleError} }}`);
};

/** A visible title for a field. Hidden from screen readers, because the field has the same label. */
const fieldTitle = (label: BilingualText) => text(label, 'link', { 'aria-hidden': true });

const errorStyle = { color: '#a3301c' };

const inputStyle = {
  ...textStyles.body,
  borderColor: '#a39c92',
  borderWidth: 1,
  minHeight: 48,
  paddingHorizontal: 12,
  paddingVertical: 10,
};

function field(name: string, label: BilingualText, props: PageComponent['props']) {
  const error = getVisibleError(name);
  return column(
    {},
    fieldTitle(label),
    component('SerializableTextInput', { accessibilityLabel: label, name, style: inputStyle, ...props }),
    text(error, 'small', {
      accessibilityRole: 'alert',
      if: error,
      style: { ...textStyles.small, ...errorStyle },
    }),
  );
}

const subject = bilingual('What is it about?', 'ご用件');

const topics = component(
  'RadioGroupComponent',
  {
    accessibilityLabel: subject,
    defaultValue: 'store',
    name: 'topic',
    values: [
      { id: 'store', title: bilingual('A store', '店舗について') },
      { id: 'order', title: bilingual('An order', 'ご注文について') },
      { id: 'app', title: bilingual('This app', 'アプリについて') },
    ],
  },
  fieldTitle(subject),
  component(
    'SerializableRepeater',
    { data: bind('{{ $(RadioGroup).options }}'), type: 'list' },
    component(
      'RadioButtonComponent',
      {
        selected: bind('{{ $this.selected }}'),
        style: {
          alignItems: 'center',
          buttonColor: black,
          flexDirection: 'row',
          justifyContent: 'space-between',
          paddingVertical: 8,
          selectedButtonColor: black,
        },
        value: bind('{{ $this.value }}'),
      },
      text(bind('{{ $this.label }}')),
    ),
  ),
);

const email = field('email', bilingual('Your e-mail address', 'メールアドレス'), {
  autoCapitalize: 'none',
  autoComplete: 'email',
  keyboardType: 'email-address',
  validationRules: [
    bilingualBound(
      '{{ $(Form).values.email | matches :/^\\S+@\\S+\\.\\S+$/ | ifElse :"" :"Where can we write to you?" }}',
      '{{ $(Form).values.email | matches :/^\\S+@\\S+\\.\\S+$/ | ifElse :"" :"ご返信先のメールアドレスをご入力ください。" }}',
    ),
  ],
});

const message = field('message', bilingual('What happened?', '内容'), {
  multiline: true,
  style: { ...inputStyle, height: 120, textAlignVertical: 'top' },
  validationRules: [
    bilingualBound(
      '{{ $(Form).values.message | trim | ifElse :"" :"Tell us in a few words." }}',
      '{{ $(Form).values.message | trim | ifElse :"" :"内容をご入力ください。" }}',
    ),
  ],
});

const submission = component(
  'EndpointZone',
  {
    body: {
      email: bind('{{ $(Form).values.email }}'),
      message: bind('{{ $(Form).values.message }}'),
      topic: bind('{{ $(Form).values.topic }}'),
    },
    method: 'POST',
    requestOn: 'submit',
    url: `${origin}/feedback`,
  },
  text(
    bilingual(
      'That did not go through. Your letter is still here: please send it again.',
      '送信できませんでした。内容はそのまま残っています。もう一度お試しください。',
    ),
    'body',
    {
      accessibilityRole: 'alert',
      slot: 'failure',
      style: { ...textStyles.body, ...errorStyle, marginTop: 16 },
    },
  ),
  text(
    bilingualBound(
      'Thank you. We will write back within two days. Your letter is number {{ $(EndpointZone).data.reference }}.',
      'ありがとうございます。2日以内にご返信します。\n受付番号：{{ $(EndpointZone).data.reference }}',
    ),
    'body',
    { accessibilityRole: 'alert', slot: 'success' },
  ),
);

const sendLabel = bilingual('Send', '送信する');

const submitButton = column(
  { else: IS_SENT, style: { alignItems: 'flex-start' } },
  component(
    'SerializableView',
    { if: bind('{{ $(Form).isSubmitting }}') },
    buttonView(bilingual('Sending…', '送信中…'), 'dark', { opacity: 0.5 }),
  ),
  component(
    'SerializableView',
    { else: bind('{{ $(Form).isSubmitting }}') },
    component('SubmitFormTrigger', { if: bind('{{ $(Form).isValid }}') }, buttonView(sendLabel)),
    component(
      'SetFormValueTrigger',
      { else: bind('{{ $(Form).isValid }}'), name: 'wasChecked', value: 'yes' },
      buttonView(sendLabel),
    ),
  ),
);

export const feedback = inBothLanguages(
  'feedback',
  head(
    bilingual('LETTERS', 'お便り'),
    bilingual('Write to us', 'ご意見をお聞かせください'),
    bilingual(
      'Praise is read aloud. The rest is read twice.',
      'お褒めは声に出して。それ以外は、二度読みます。',
    ),
  ),
  component(
    'FormZone',
    {},
    column({ else: IS_SENT, style: { gap: 20, marginBottom: 20 } }, topics, email, message),
    submitButton,
    submission,
  ),
);
