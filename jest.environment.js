const { testEnvironment } = require('jest-expo/jest-preset');
const Environment = require(testEnvironment);

/**
 * React Native's environment with immediates that are timers. In long runs Node 20 sometimes loses immediates that
 * tests have set: React then never draws, the test times out, and its worker may wait for good.
 */
module.exports = class extends Environment {
  constructor(config, context) {
    super(config, context);
    // The real ones, whatever clock a test sets later.
    const { setTimeout, clearTimeout } = this.global;
    this.global.setImmediate = (task, ...values) => setTimeout(task, 0, ...values);
    this.global.clearImmediate = (timer) => clearTimeout(timer);
    // The fake clock has kept the immediates it found.
    const FakeClock = this.fakeTimersModern.constructor;
    this.fakeTimersModern = new FakeClock({ config: config.projectConfig, global: this.global });
  }
};
