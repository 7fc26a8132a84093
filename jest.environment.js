const { testEnvironment } = require('jest-expo/jest-preset');
const Environment = require(testEnvironment);

const anImmediate = setImmediate(() => {});
clearImmediate(anImmediate);

/**
 * React Native's environment, whose `clearImmediate` ignores handles that Node didn't make. `StatusBar` keeps its last
 * immediate in a static field, so one of the fake clock can reach Node's, which counts down for any object: from then
 * on that worker runs no immediate whenever exactly two wait, and React never draws.
 */
module.exports = class extends Environment {
  constructor(config, context) {
    super(config, context);
    this.global.clearImmediate = (handle) => {
      if (handle instanceof anImmediate.constructor) clearImmediate(handle);
    };
    // The fake clock has kept the function it found, and would put that one back.
    const FakeClock = this.fakeTimersModern.constructor;
    this.fakeTimersModern = new FakeClock({ config: config.projectConfig, global: this.global });
  }
};
