const { readFileSync } = require('node:fs');
const { default: Sequencer } = require('@jest/test-sequencer');

const getKind = ({ context }) => context.config.displayName.name;

const KINDS = ['logic', 'android', 'components'];

/** Returns whether a test opens the whole app, and so takes much longer than the length of its file suggests. */
const opensApp = ({ path }) => readFileSync(path, 'utf8').includes('openScreen(');

/**
 * The order of the test files. On a fresh clone the first tests compile the whole app, and workers that start at the
 * same time would all compile the same modules. So one long file of components comes first, and the small ones of plain
 * logic run beside it. The quickest files come last, so that no worker is left alone with a long one.
 */
module.exports = class Order extends Sequencer {
  sort(tests) {
    const sorted = super.sort(tests);
    const wholeAppTests = new Set(sorted.filter(opensApp));
    const first = sorted.find((test) => getKind(test) === 'components');
    const getRank = (test) =>
      test === first ? -1 : 2 * KINDS.indexOf(getKind(test)) + (wholeAppTests.has(test) ? 0 : 1);
    return sorted.sort((one, other) => getRank(one) - getRank(other));
  }
};
