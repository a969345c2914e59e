const { testEnvironment } = require('jest-expo/android/jest-preset');

module.exports = require(testEnvironment);

// Giving back its memory piece by piece takes a worker longer than Jest waits for its end.
if (process.send) process.on('exit', (code) => process.exit(code));
