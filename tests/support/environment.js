const { testEnvironment } = require('jest-expo/android/jest-preset');

const Environment = require(testEnvironment);

/** What still waits when the tests are done, such as a toast or another try, never comes. */
module.exports = class extends Environment {
  #timers = [];

  constructor(...setup) {
    super(...setup);
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...call) => {
        const timer = start(...call);
        this.#timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    for (const timer of this.#timers) clearTimeout(timer);
    await super.teardown();
  }
};

// When all tests are done, Jest takes this listener from its worker and gives it half a second to
// end. Giving back its memory takes longer.
if (process.send) {
  process.on('removeListener', (event) => {
    if (event === 'message') process.exit();
  });
}
