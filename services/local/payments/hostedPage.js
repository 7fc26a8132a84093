// The provider's script. It draws the card form as a frame in #zuora_payment and passes on what the form says:
//   { form: 'ready' }                       it waits for its parameters
//   { form: 'size', height }
//   { form: 'error', key, code, message }   for the page's error callback
//   { form: 'result', response }            for its result callback: `success` and `refId`, never the card
// The form is told { host: 'open', params, fields } and { host: 'error', key, message }.
(() => {
  let frame;
  const say = (message) => frame?.contentWindow?.postMessage(message, '*');

  window.Z = {
    renderWithErrorHandler(params, fields, onResult, onError) {
      for (const name of ['tenantId', 'id', 'token', 'signature', 'key', 'url'])
        if (!params[name]) throw new Error(`The parameter ${name} is missing`);
      frame = Object.assign(document.createElement('iframe'), { src: params.url, title: 'Card details', height: 0 });
      frame.style.cssText = 'display: block; width: 100%; border: 0';
      document.getElementById('zuora_payment').replaceChildren(frame);

      window.addEventListener('message', ({ source, data }) => {
        if (source !== frame.contentWindow) return;
        if (data.form === 'ready') say({ host: 'open', params, fields });
        if (data.form === 'size') frame.height = data.height;
        if (data.form === 'error') onError(data.key, data.code, data.message);
        if (data.form === 'result') onResult(data.response);
      });
    },
    sendErrorMessageToHpm: (key, message) => say({ host: 'error', key, message }),
  };
})();
