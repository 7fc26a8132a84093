// What the framework costs the start: from the end of the splash to the first card, also while its products request
// hangs. With BEFORE=FOLDER, an export without the framework, both are held against that. The cost of an action is in
// start.bench.mjs, the bytes are in size.bench.mjs.
import { settingsOf } from '../tools/reader.mjs';
import { serveApp } from '../tools/serve.mjs';
import { app, middleOf, report } from './browser.mjs';
import { firstCard } from './firstCard.mjs';

const tell = (path, body = {}) =>
  fetch(`${process.argv[3]}${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });

const before = process.env.BEFORE && (await serveApp(await settingsOf(app), 0, process.env.BEFORE));

for (const as of [undefined, 'subscriber']) {
  const who = as ? 'signed in' : 'signed out';
  // In turns, so that a busy minute falls on all three alike.
  const rounds = [];
  for (let count = 0; count < 7; count += 1) {
    await tell('/reset');
    const usual = await firstCard(app, { as });
    const reference = before ? await firstCard(before.address, { as }) : usual;
    await tell('/faults', { operation: 'v2SubscriptionProductsPaywallIdGet', delay: 60_000 });
    rounds.push([usual, reference, await firstCard(app, { as })]);
  }
  const [usual, reference, hanging] = [0, 1, 2].map((index) => middleOf(rounds.map((round) => round[index])));

  const ratio = (what, figure) =>
    report(what, figure / reference, {
      unit: before ? 'times what it was' : 'times the usual',
      digits: 2,
      atMost: 1.1,
      note: `${figure.toFixed(0)} ms against ${reference.toFixed(0)} ms`,
    });
  if (before) ratio(`the first card, ${who}`, usual);
  ratio(`the first card, ${who}, while the products hang`, hanging);
}
if (before) before.stop();
