import { AxiosError } from 'axios';
import { redactError, redactedText } from './redact';

describe('redactError', () => {
  it('keeps only what is harmless of a failed request', () => {
    const error = Object.assign(new Error('Request failed: https://api.example/me?token=abc#x, again'), {
      stack: 'Error\n at send (http://host/index.bundle?platform=web&token=abc:12:34)',
      config: { method: 'get', url: 'https://user:secret@api.example/me?qduat=secret', headers: { qduat: 'secret' } },
      response: { status: 401, data: { otp: 'secret' }, headers: {} },
    });
    expect(redactError(error)).toEqual({
      name: 'Error',
      message: 'Request failed: https://api.example/me again',
      status: 401,
      method: 'get',
      path: '/me',
      stack: 'Error\n at send (http://host/index.bundle:12:34)',
    });
  });

  it.each([
    ['a text', 'no connection', { message: 'no connection' }],
    ['a record', { password: 'secret', message: 'refused' }, { message: 'refused' }],
    ['a record without anything known', { password: 'secret' }, {}],
    ['nothing', undefined, { message: 'undefined' }],
  ])('takes %s', (_, thrown, kept) => {
    expect(redactError(thrown)).toEqual(kept);
  });
});

test('a record in the log holds no secrets, nor does an error deep in it', () => {
  const config = { url: 'https://api.example/me', data: '{"pin":"1234"}', headers: {} };
  const error = new AxiosError('refused', 'ERR', config as never);
  const text = redactedText({
    reader: { name: 'Anna', token: 'secret', link: 'zentora://verify?code=secret' },
    failures: [{ error }],
  });
  expect(JSON.parse(text)).toMatchObject({
    reader: { name: 'Anna', link: 'zentora://verify' },
    failures: [{ error: { message: 'refused', path: '/me' } }],
  });
  expect(text).not.toMatch(/1234|secret/);

  const round: Record<string, unknown> = {};
  round.self = round;
  expect(redactedText(round)).toBe('[a value that refers to itself]');
});
