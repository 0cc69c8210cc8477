const { default: Sequencer } = require('@jest/test-sequencer');

const LONG = /every(Door|Tile)|street/;

/** Where no earlier run tells how long each takes, Jest begins with the largest files, and the longest journeys are short to write. */
module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).toSorted((a, b) => LONG.test(b.path) - LONG.test(a.path));
  }
};
