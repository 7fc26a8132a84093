// The page in which the billing provider draws its card form. Whatever goes into it is escaped: it takes card numbers.
import { translate } from '../../i18n';
import type { ZuoraSignature } from './actions';
import { phoneIcon, securePaymentIcon } from './pageIcons';

/**
 * These values enter the page in three ways: as JavaScript literals through `script`, as HTML text
 * or attributes through `markup`, and the colours directly into the styles. A new field needs the
 * escaping of the place where it is put.
 */
interface PageFacts {
  email: string;
  signature: ZuoraSignature;
  pageKey: string;
  colors: Record<'backgroundDefault' | 'accent' | 'textDark' | 'commentsButton', string>;
  scriptUrl: string;
  termsUrl: string;
  privacyPolicyUrl: string;
  callCenterNumber?: string;
}

/**
 * Replaces the signs that could end a text or a quoted attribute with numeric references: `"` has
 * code 34 and becomes `&#34;`. One pass does it all, so the `&` of a new reference isn't escaped
 * again. An undefined text gives an empty one.
 */
const markup = (text = '') => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const script = (value: unknown) =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * A part that the signature lacks becomes undefined here, and `JSON.stringify` in `script` then
 * leaves its key out.
 */
const formParamsOf = ({ tokens, pageInfo }: ZuoraSignature) => ({
  tenantId: tokens?.tenantId,
  id: pageInfo?.pageId,
  token: tokens?.token,
  signature: tokens?.signature,
  style: 'inline',
  key: tokens?.key,
  submitEnabled: 'true',
  url: pageInfo?.uri,
  retainValues: 'true',
  param_supportedTypes: ['Visa', 'MasterCard'],
  locale: pageInfo?.locale,
});

/** Our words for the provider's errors, by field and code: 001 is an empty field, 002 one of the wrong form. */
const pageTexts = () => ({
  fields: {
    creditCardHolderName: { '001': translate('subs~Please enter the name on your card.') },
    creditCardNumber: {
      '001': translate('subs~Please enter your card number.'),
      '002': translate('subs~This is an invalid card number. Please try again.'),
    },
    creditCardExpirationMonth: { '001': translate('subs~Please select the expiry date month.') },
    creditCardExpirationYear: { '001': translate('subs~Please select the expiry date year.') },
    cardSecurityCode: { '001': translate('subs~Please enter your CVV.') },
  },
  surname: translate('subs~Please enter your surname.'),
  loading: translate('subs~Please hang on a second while we get everything ready'),
  noForm: translate("subs~It seems we're unable to load this information right now."),
});

/**
 * Runs in the web view, after the `var` lines whose names it uses. As this is a template literal,
 * a backslash for the page is written twice. `onError` keeps an error of a known field inside the
 * form; any other is posted and alerted, and a missing surname is also shown at the holder's name.
 * `loadHostedPage` must render before `showLoader`, which watches the container's first child: the
 * container starts empty, and `observe` throws on null. The first attribute change on that child
 * hides the loader. If rendering throws, the message has no `success`, so the app reads it as a
 * failure.
 */
const behaviour = `
function post(message) {
  message.pageKey = pageKey;
  window.ReactNativeWebView.postMessage(JSON.stringify(message));
}
function onResult(response) {
  // The provider words its flags as texts too.
  post({ success: Boolean(response && response.success) && response.success !== 'false', response: response });
}
function onError(key, code, message) {
  if (Object.prototype.hasOwnProperty.call(texts.fields, key)) {
    Z.sendErrorMessageToHpm(key, texts.fields[key][code] || message);
    return;
  }
  message = String(message);
  if (message.toLowerCase().indexOf('c:billto/c:lastname') >= 0) {
    message = texts.surname;
    Z.sendErrorMessageToHpm('creditCardHolderName', message);
  }
  post({ success: false, response: message });
  alert(message.replace('&nbsp;', '\\n'));
}
function showLoader() {
  try {
    var container = document.getElementById('zuora_payment');
    var watcher = new MutationObserver(function () {
      document.getElementById('loading').style.display = 'none';
      watcher.disconnect();
    });
    watcher.observe(container.firstChild, { attributes: true });
    var loader = container.querySelector('#loading');
    if (!loader) {
      loader = container.appendChild(document.createElement('div'));
      loader.id = 'loading';
      loader.innerHTML = '<div class="spinner"></div><div class="words"></div>';
      loader.lastChild.textContent = texts.loading;
    }
    loader.style.display = '';
    // The form may still come, and hides these words too.
    setTimeout(function () {
      loader.firstChild.style.display = 'none';
      loader.lastChild.textContent = texts.noForm;
    }, 30000);
  } catch (error) {
    console.log(error);
  }
}
function loadHostedPage() {
  try {
    Z.renderWithErrorHandler(formParams, formFields, onResult, onError);
    showLoader();
  } catch (error) {
    post({ status: false, errorCode: 500, errorMessage: 'Failed to call Zuora.render' });
  }
}`;

/**
 * Each piece is escaped before the join, because escaping the whole would turn the links' own tags
 * into text. `mayLoad` in `ZuoraEmbed` looks for these two addresses, to keep them from replacing
 * the form.
 */
const makeTermsAndPrivacy = ({ termsUrl, privacyPolicyUrl }: PageFacts) =>
  `<p>${[
    markup(translate('subs~When you subscribe, our')),
    `<a href="${markup(termsUrl)}">${markup(translate('subs~Terms'))}</a>`,
    markup(translate('subs~and')),
    `<a href="${markup(privacyPolicyUrl)}">${markup(translate('subs~Privacy Policy'))}</a>`,
    markup(translate('subs~will apply')),
  ].join(' ')}</p>`;

const makeCancelInfo = () => `<p>${markup(translate('subs~You can cancel anytime'))}</p>`;

/**
 * White space is removed for the `tel:` address alone: `021 555 0100` is called as `0215550100`
 * but shown as written. Without a number the button is left out.
 */
const makeCallCenterButton = ({ callCenterNumber: number }: PageFacts) =>
  number
    ? `<a class="call" href="tel:${markup(number.replace(/\s/g, ''))}">${markup(translate('subs~Need help?'))}${phoneIcon}<b>${markup(number)}</b></a>`
    : '';

/**
 * `zuoraEmbedHTML` removes each `<` from this text, so that a colour can't close the style
 * element. No rule here may rely on that sign.
 */
const styleOf = ({ colors }: PageFacts) => `
body { margin: 0; background: ${colors.backgroundDefault}; color: ${colors.textDark}; font: 15px/20px Arial, sans-serif; text-align: center }
#zuora_payment { max-width: 452px; margin: 0 auto; background: ${colors.backgroundDefault} }
#loading { padding-top: 48px; text-align: center }
.spinner { display: inline-block; box-sizing: border-box; width: 20px; height: 20px; border: 4px solid ${colors.backgroundDefault};
  border-top-color: ${colors.accent}; border-radius: 50%; animation: spin 2s linear infinite }
@keyframes spin { to { transform: rotate(360deg) } }
.words { margin: 16px; font-size: 14px }
p { max-width: 280px; margin: 8px auto 20px }
a { color: inherit; white-space: nowrap }
.secure { display: flex; justify-content: center; margin-bottom: 8px }
.call { display: flex; align-items: center; justify-content: center; min-height: 44px; margin-top: 36px;
  background: ${colors.commentsButton}; text-decoration: none }
.call svg { margin: 0 8px }`;

/**
 * The provider's script comes before ours, and the form is drawn on the body's load event, when
 * `zuora_payment` exists. In `formFields` the billing address is spread after `email`, so an
 * `email` in the address would win; without an address only `email` is sent.
 */
export const zuoraEmbedHTML = (facts: PageFacts) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<style>${styleOf(facts).replaceAll('<', '')}</style>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<script src="${markup(facts.scriptUrl)}"></script>
<script>
var formFields = ${script({ email: facts.email, ...facts.signature.defaultBillingAddress })};
var formParams = ${script(formParamsOf(facts.signature))};
var texts = ${script(pageTexts())};
var pageKey = ${script(facts.pageKey)};
${behaviour}
</script>
</head>
<body onload="loadHostedPage()">
<div id="zuora_payment"></div>
${makeTermsAndPrivacy(facts)}
<div class="secure">${securePaymentIcon}</div>
${makeCancelInfo()}
${makeCallCenterButton(facts)}
</body>
</html>`;
