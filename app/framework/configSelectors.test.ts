import { device } from '../../platform/device';
import type { RootState } from '../core';
import { OrvoConfigSelectors } from './configSelectors';

const stateWith = (config: object) => ({ config }) as RootState;
const lists = stateWith({ allowedPaymentMethods: { apple: ['apple'], google: ['google'], huawei: ['huawei'] } });

it.each([
  ['ios', false, 'apple'],
  ['ios', true, 'apple'],
  ['android', true, 'google'],
  ['android', false, 'huawei'],
] as const)('on %s with Google Play services %s readers pay as with %s', (os, googlePlayServices, expected) => {
  const before = { os: device.os, app: globalThis.__APP__ };
  device.os = os;
  globalThis.__APP__ = { ...before.app, googlePlayServices };
  expect(OrvoConfigSelectors.allowedPaymentMethods(lists)).toEqual([expected]);
  device.os = before.os;
  globalThis.__APP__ = before.app;
});

it('falls back while the configuration lacks a group', () => {
  const { otpLength, callCenterNumber, isAuthOn, paywallId } = OrvoConfigSelectors;
  const empty = stateWith({});
  expect([otpLength(empty), callCenterNumber(empty), isAuthOn(empty), paywallId(empty)]).toEqual([
    4,
    '',
    false,
    undefined,
  ]);
  expect(otpLength(stateWith({ authentication: { otpLength: 6 } }))).toBe(6);
});
