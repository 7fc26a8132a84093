import { AxiosError } from 'axios';
import { redactError, redactedText, withoutSecretParameters } from '.';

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

test.each([
  ['?mode=verifyEmail&oobCode=Ab-1&email=anna%40a.test#top', '?mode=verifyEmail&oobCode=&email=#top'],
  [
    '?link=https%3A%2F%2Fa%3FoobCode%3DAb1%26lang%3Den&utm_source=mail',
    '?link=https%3A%2F%2Fa%3FoobCode%3D%26lang%3Den&utm_source=mail',
  ],
  ['?utm_source=mail&page=2', '?utm_source=mail&page=2'],
])('an address that ends in %s opens no account any more', (query, expected) => {
  expect(withoutSecretParameters(`https://site/action${query}`)).toBe(`https://site/action${expected}`);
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

test.each(['password', 'newPassword', 'idToken', 'pin', 'otp', 'oobCode', 'qduat', 'Authorization'])(
  'the log leaves out a field named %s',
  (name) => {
    expect(redactedText({ form: { [name]: 'secret', shipping: 'kept' } })).toBe('{"form":{"shipping":"kept"}}');
  },
);
