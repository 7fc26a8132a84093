// The provider's card form. hostedPage.js has its conversation with the page around it.
const form = document.querySelector('form');
const notice = document.querySelector('#notice');
const button = form.querySelector('button');
const { creditCardNumber: number, creditCardExpirationMonth: month, creditCardExpirationYear: year } = form.elements;
const say = (message) => window.parent.postMessage(message, '*');
/**
 * Set when the page opens the form, and sent again with the card, since storing it needs the same
 * signature.
 */
let signed;

/**
 * A network failure, a status outside the 200s and an unreadable body all become the `errors`
 * shape that the service uses, so callers need no catch of their own.
 */
const post = async (path, body) => {
  try {
    const answer = await fetch(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${answer.status}`);
    return await answer.json();
  } catch {
    return {
      errors: [{ key: 'error', code: 'NoAnswer', message: 'We could not reach the bank.&nbsp;Please try again.' }],
    };
  }
};

/**
 * An empty message clears the line and the invalid mark. A key without a line of its own, as a
 * general error may have, is passed over.
 */
const showError = (key, message) => {
  const line = document.getElementById(`${key}-error`);
  if (!line) return;
  line.textContent = message;
  form.elements[key].setAttribute('aria-invalid', Boolean(message));
};

/**
 * The signature is tested before the reader types anything: if it is refused, the form stays
 * hidden and the reason shows instead.
 */
const open = async ({ tenantId, id, token, signature }, fields) => {
  signed = { tenantId, id, token, signature };
  const { errors } = await post('/signature', signed);
  form.hidden = errors.length > 0;
  if (form.hidden) document.querySelector('#refusal').textContent = errors[0].message.replace('&nbsp;', ' ');
  form.elements.creditCardHolderName.value = fields.creditCardHolderName ?? '';
  const saySize = () => say({ form: 'size', height: Math.ceil(document.body.getBoundingClientRect().height) });
  // A frame without a height isn't drawn, and observes nothing.
  saySize();
  new ResizeObserver(saySize).observe(document.body);
};

const option = (value) => new Option(String(value).padStart(2, '0'));
for (let index = 0; index < 12; index++) {
  month.add(option(index + 1));
  year.add(option(new Date().getFullYear() + index));
}

number.addEventListener('input', () => {
  const before = number.value.slice(0, number.selectionStart).replace(/\D/g, '').length;
  const digits = number.value.replace(/\D/g, '').slice(0, 19);
  number.value = digits.replace(/\d{4}(?=\d)/g, '$& ');
  // One space precedes every fifth digit. With the caret after five digits, 5 + floor(4 / 4) puts
  // it at 6, behind the 5th digit in "4242 4"; after four digits it stays at 4.
  const caret = before + Math.floor(Math.max(before - 1, 0) / 4);
  number.setSelectionRange(caret, caret);
  form.dataset.brand = /^4/.test(digits) ? 'visa' : /^(5[1-5]|2[2-7])/.test(digits) ? 'mastercard' : '';
});
form.addEventListener('input', ({ target }) => showError(target.name, ''));

form.addEventListener('submit', async (event) => {
  event.preventDefault();
  const card = { ...Object.fromEntries(new FormData(form)), creditCardNumber: number.value.replaceAll(' ', '') };
  for (const key of Object.keys(card)) showError(key, '');
  notice.textContent = '';
  button.disabled = true;
  const { errors, ...response } = await post('/cards', { signed, card });
  // After a success the button stays off, because storing the card has used up the signature. A
  // refusal or an error turns it on again.
  button.disabled = response.success === true;
  // Field errors go to the surrounding page, which can send back the wording to show through the
  // `error` message handled below.
  for (const error of errors ?? []) say({ form: 'error', ...error });
  if (errors) return form.elements[errors[0].key]?.focus();
  notice.textContent = response.errorMessage ?? '';
  say({ form: 'result', response });
});

window.addEventListener('message', ({ source, data }) => {
  if (source !== window.parent) return;
  if (data.host === 'open') void open(data.params, data.fields);
  if (data.host === 'error') showError(data.key, data.message);
});
// Sent last, when the listener above is in place, because the parent answers it with `open`.
say({ form: 'ready' });
