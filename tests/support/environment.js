const { testEnvironment } = require('jest-expo/android/jest-preset');

const Environment = require(testEnvironment);

// Tests look for something for up to a minute. Timers between 10 s and a minute never fire, as a test would
// else pass although the page only shows something once a call has timed out.
const LONG = 10_000;
const LOOK = 60_000;

/** Ends the timers that still run after the tests, such as those of toasts and retries. */
module.exports = class extends Environment {
  #timers = [];

  constructor(...setup) {
    super(...setup);
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (task, delay, ...more) => {
        const timer = start(task, delay >= LONG && delay < LOOK ? 1e9 : delay, ...more);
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
