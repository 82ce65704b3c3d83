import { bind } from '@framework/app-builder/testing/bind';
import { component, createPage, publish } from '@services/app-builder/component';

const COUNT = 300;

const readField = (name: string) => `$(Form).values.${name} | onError :"nothing yet"`;

/**
 * The layout of the measured page, in the app-builder's format: labels that each read a field and count their renders,
 * and a button that changes one field.
 */
export const layout = JSON.stringify(
  publish(
    createPage(
      component(
        'FormZone',
        {},
        component(
          'SetFormValueTrigger',
          { name: 'field7', value: 'changed' },
          component('SerializableText', { text: 'Change' }),
        ),
        ...Array.from({ length: COUNT }, (_, index) =>
          component('CountedText', {
            text: bind(`Field ${index + 1}: {{ ${readField(`field${index + 1}`)} }}`),
          }),
        ),
      ),
    ),
  ),
);
