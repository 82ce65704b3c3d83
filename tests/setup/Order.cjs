const { default: Sequencer } = require('@jest/test-sequencer');

const getKind = ({ context }) => context.config.displayName.name;

const KINDS = ['logic', 'android', 'components'];

/**
 * The order of the test files. On a fresh clone the first tests translate the whole app, and workers that begin at the
 * same time would all translate the same modules. So one long file of components comes first, and the small ones of plain
 * logic run beside it.
 */
module.exports = class Order extends Sequencer {
  sort(tests) {
    const sorted = super.sort(tests);
    const first = sorted.find((test) => getKind(test) === 'components');
    const getRank = (test) => (test === first ? -1 : KINDS.indexOf(getKind(test)));
    return sorted.sort((one, other) => getRank(one) - getRank(other));
  }
};
