/*
 * Serves the newsletter bands and changes which lists a reader gets. The chosen list ids live in
 * the newsletters set of the Reader that signedIn finds, so what the subscribe route changes is
 * what both subscription routes then show. Ids and groups from a request are looked up in the
 * newsletter list before they are used. The route without a sign-in touches no reader and only
 * sends mail.
 */
import type { FastifyInstance } from 'fastify';
import Type from 'typebox';
import { NewsletterApi } from '../../profile';
import { answer, refuse } from '../answer';
import { bands, findList, listsOf } from '../newsletterList';
import { outboxOf } from '../outside/outbox';
import type { World } from '../twin';
import { readersIn } from './signedIn';

const SUBSCRIBE = 0;
/**
 * Keys are list ids as text, since JSON has no number keys; chosenLists turns them back into
 * numbers. An empty map doesn't fit.
 */
const ListMap = Type.Record(Type.String({ pattern: '^\\d+$' }), Type.Enum([0, 1]), { minProperties: 1 });

export function newsletterRoutes(app: FastifyInstance, world: World) {
  const { signedIn } = readersIn(world);
  const outbox = outboxOf(world);

  // The whole request is resolved before the caller's loop begins. One unknown id, or one from
  // another group, therefore ends in a 404 with no list changed and no mail sent.
  const chosenLists = (group: string, lists: Record<string, number>) =>
    Object.entries(lists).map(([id, choice]) => ({
      list: findList(Number(id), group) ?? refuse(404, `The group ${group} has no newsletter ${id}`),
      joins: choice === SUBSCRIBE,
    }));

  // The order is that of listsOf, not that in which the reader subscribed. A group with nothing
  // chosen gives an empty collection.
  const subscriptionsIn = (group: string, chosen: Set<number>) => ({
    collection: listsOf(group)
      .filter(({ id }) => chosen.has(id))
      .map(({ id }) => ({ data: { list_id: id, email_status: 'subscribed' as const } })),
  });

  answer(
    app,
    NewsletterApi,
    {
      v1NewsletterBandsGet: () => bands,
      v1NewsletterSubscriptionsGroupEmailGet: (group, email, reply) => {
        const reader = signedIn(reply);
        // signedIn has just copied the token's address into the reader, so after a change of
        // address the new one has to be in the path.
        if (reader.email !== email) refuse(403, 'Only the reader may see these subscriptions');
        return subscriptionsIn(group, reader.newsletters);
      },
      v1NewsletterSubscriptionsAllBandGet: (name, reply) => {
        const { newsletters } = signedIn(reply);
        const band = bands.find((each) => each.name === name) ?? refuse(404, `There is no band ${name}`);
        // One collection for each group, in the band's order, including the empty ones.
        return band.groups.map((group) => subscriptionsIn(group, newsletters));
      },
      v1NewsletterSubscribeGroupPost: (group, { list_id }, reply) => {
        const { newsletters } = signedIn(reply);
        for (const { list, joins } of chosenLists(group, list_id)) {
          // A set makes repeats harmless: joining twice keeps one entry, and leaving a list that
          // was never joined changes nothing.
          if (joins) newsletters.add(list.id);
          else newsletters.delete(list.id);
        }
        return { success: true };
      },
      v1NewsletterSubscribenoauthGroupPost: (group, { list_id, email }) => {
        for (const { list } of chosenLists(group, list_id))
          outbox().mail({
            to: email,
            subject: `Welcome to ${list.name}`,
            text: 'You have signed up. Good to have you.',
          });
        return { success: true };
      },
    },
    {
      v1NewsletterSubscribeGroupPost: Type.Object({ list_id: ListMap }, { additionalProperties: false }),
      v1NewsletterSubscribenoauthGroupPost: Type.Object(
        { list_id: ListMap, email: Type.String({ pattern: '^\\S+@\\S+$' }) },
        { additionalProperties: false },
      ),
    },
  );
}
