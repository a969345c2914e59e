const { testEnvironment } = require('jest-expo/android/jest-preset');

const Environment = require(testEnvironment);

/** Ends the timers that still run after the tests, such as those of toasts and retries. */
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

// After all tests Jest removes this listener and gives the worker half a second to end. Freeing its memory
// takes longer, so it exits at once.
if (process.send) {
  process.on('removeListener', (event) => {
    if (event === 'message') process.exit();
  });
}
