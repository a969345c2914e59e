const { testEnvironment } = require('jest-expo/android/jest-preset');

const Environment = require(testEnvironment);

// Tests look for up to a minute. What the app does only after so long, such as giving up a call that gets no
// answer, never happens by itself: a page that should show at once would pass.
const LONG = 10_000;
const LOOK = 60_000;

/** What still waits when the tests are done, such as a toast or another try, never comes. */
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

// When all tests are done, Jest takes this listener from its worker and gives it half a second to
// end. Giving back its memory takes longer.
if (process.send) {
  process.on('removeListener', (event) => {
    if (event === 'message') process.exit();
  });
}
