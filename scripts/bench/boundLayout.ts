import { bind } from '@framework/app-builder/dql/text/bind';
import { page, part, publish } from '@services/app-builder/part';

const COUNT = 300;

const read = (name: string) => `$(Form).values.${name} | onError :"nothing yet"`;

/** As the app-builder sends it: one text after another, each of which reads a field of its own, and a button for one. */
export const layout = JSON.stringify(
  publish(
    page(
      part(
        'FormZone',
        {},
        part(
          'SetFormValueTrigger',
          { name: 'field7', value: 'changed' },
          part('SerializableText', { text: 'Change' }),
        ),
        ...Array.from({ length: COUNT }, (_, index) =>
          part('CountedText', { text: bind(`Field ${index + 1}: {{ ${read(`field${index + 1}`)} }}`) }),
        ),
      ),
    ),
  ),
);
