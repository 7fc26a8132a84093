// On a wide window the app runs in a frame of a phone's size, so that its window and dialogs are a phone's.
// A development build lists the seeded readers beside it, and has the switch "No connection" and the control page's link.

const tell = (phone, wish) => phone.contentWindow.postMessage(wish, location.origin);

function drawPhone() {
  const phone = document.createElement('iframe');
  phone.title = 'Phone';
  phone.allow = 'autoplay; fullscreen; clipboard-write';
  phone.src = location.href;
  return phone;
}

function drawReaders(phone, readers) {
  const button = (label, note, wish) => {
    const made = document.createElement('button');
    const small = document.createElement('small');
    small.textContent = note;
    made.append(label, small);
    made.onclick = () => tell(phone, wish);
    return made;
  };
  const title = document.createElement('h2');
  title.textContent = 'Read as';
  const nobody = button('Nobody', 'signed out', { type: 'sign-out' });
  const buttons = readers.map(({ name, kind, email, password }) =>
    button(name, kind, { type: 'sign-in', email, password }),
  );
  addEventListener('message', ({ origin, source, data }) => {
    if (origin !== location.origin || source !== phone.contentWindow || data?.type !== 'reader') return;
    nobody.ariaPressed = String(data.email === null);
    buttons.forEach((each, index) => {
      each.ariaPressed = String(readers[index].email === data.email);
    });
  });
  const list = document.createElement('div');
  list.append(nobody, ...buttons);
  return [title, list];
}

/** The app, in its frame, hears of it from the browser: platform/connectivity. */
function drawNoConnection() {
  const key = 'no-connection';
  const box = Object.assign(document.createElement('input'), { type: 'checkbox', role: 'switch' });
  const show = () => {
    box.checked = localStorage.getItem(key) !== null;
  };
  show();
  addEventListener('storage', show);
  box.onchange = () => (box.checked ? localStorage.setItem(key, 'on') : localStorage.removeItem(key));
  const label = document.createElement('label');
  label.append('No connection', box);
  return label;
}

function drawControlLink(control) {
  const link = Object.assign(document.createElement('a'), { href: control, target: '_blank' });
  link.textContent = 'The control page';
  return link;
}

if (self === top && innerWidth > 700 && !new URLSearchParams(location.search).has('full')) {
  // The rest of the page becomes text, so that the app does not start twice.
  document.write('<link rel="stylesheet" href="/phone-frame.css"><body><plaintext hidden>');
  const phone = drawPhone();
  document.body.append(phone);
  const { readers, control } = globalThis.deployment ?? {};
  if (readers) {
    const beside = document.body.appendChild(document.createElement('aside'));
    beside.append(...drawReaders(phone, readers), drawNoConnection(), drawControlLink(control));
  }
}
