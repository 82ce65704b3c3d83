import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { evaluateText } from '@framework/app-builder/dql/resolve/evaluate';
import { CreateContent } from '@framework/app-builder/loader/CreateContent';
import { componentTable } from '@framework/app-builder/loader/componentTable';
import { bind } from '@framework/app-builder/testing/bind';
import { isOk } from '@framework/results/results';
import { useEffect } from 'react';
import { ScrollView, Text } from 'react-native';

/* Renders a published page without the rest of the app, and counts how often its text is rendered. */

const EXPRESSIONS = 10_000;

/** Typical expressions: fields, nested fields, conditions, dates and sums. */
const texts = [
  '{{ $this.name }}',
  '{{ $this.street }}, {{ $this.city }}',
  '{{ $(Form).values.city | onError :"" | isEqualTo :"London" }}',
  '{{ $(Form).values.unit | onError :"cm" | ifElse :{{ $this.name }} :"none" }}',
  '{{ $(EndpointZone).data.stores[0].name | upperCase }}',
  '{{ $this.date | parseISODate | isPast }}',
  '{{ $this.price | multiply :2 | add :1 }} left',
  '{{ $(Form).values.email | matches :/^\\S+@\\S+$/ | ifElse :"" :"Where can we write to you?" }}',
];

const context = {
  contexts: [
    { name: 'Harbor Street', street: '114 Harbor Street', city: 'New York', date: '2024-03-01', price: 20 },
    { data: { stores: [{ name: 'Harbor Street' }] } },
    { values: { city: 'London', email: 'june@corla.test' } },
  ],
  tags: [['Container'], ['EndpointZone', 'success'], ['Form']],
};

/** Returns the time for all expressions in milliseconds. */
function timeExpressions(): number {
  const expressions = texts.map(bind);
  const start = performance.now();
  for (let count = 0; count < EXPRESSIONS; count += 1) {
    const text = evaluateText(expressions[count % expressions.length] ?? [], context);
    if (!isOk(text) || text.ok.includes('!error')) throw new Error(`${texts[count % texts.length]} failed`);
  }
  return performance.now() - start;
}

const boundPage = { renders: 0, timeExpressions };
Object.assign(globalThis, { boundPage });

function CountedText({ text }: { text?: string }) {
  useEffect(() => {
    boundPage.renders += 1;
  });
  return <Text>{text}</Text>;
}

Object.assign(componentTable, { CountedText: bindComponent(CountedText, { text: 'text' }) });

export default function BoundPage() {
  return (
    <ScrollView>
      <CreateContent options={{ appId: 1, screenId: 'bound' }} />
    </ScrollView>
  );
}
