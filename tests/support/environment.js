const { testEnvironment } = require('jest-expo/android/jest-preset');

module.exports = require(testEnvironment);

// When all tests are done, Jest takes this listener from its worker and gives it half a second to
// end. A toast that still shows would keep it longer, and so would giving back its memory.
if (process.send) {
  process.on('removeListener', (event) => {
    if (event === 'message') process.exit();
  });
}
