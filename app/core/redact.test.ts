import { redactError } from './redact';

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
