/*
 * Answers the calls of the editions API from the calendar, and has pages printed as JPEG when they
 * are asked for. Lists, details and pages need the key; covers don't. Ids are turned into titles
 * and issues first, and whatever isn't found ends the call there, before the press is loaded.
 */
import type { FastifyReply } from 'fastify';
import { EditionsApi, KEY_HEADER } from '../../editions';
import { answer, found, refuse } from '../answer';
import type { Twin } from '../twin';
import { editionOf, type Issue, idOf, issueById, issuesOf } from './calendar';
import { LIBRARY_KEY } from './key';
import { titles } from './titles';

/** Fonts, stories and the drawing library load when the first edition is asked for, not at every start. */
const press = () => import('./press');

/**
 * Comes first in the handlers that need it, so a caller without the key gets 401 whether or not
 * the id exists.
 */
const needKey = ({ request }: FastifyReply) => {
  if (request.headers[KEY_HEADER] !== LIBRARY_KEY) refuse(401, 'The key is missing or wrong');
};

const titleAt = (id: string) =>
  found(
    titles.find((title) => title.id === id),
    `The title ${id}`,
  );
const issueAt = (id: string) => found(issueById(id), `The edition ${id}`);

/**
 * The day must be there but isn't used: 1-3-2024 becomes 2024-03, the form that `issuesOf`
 * compares with the start of a day.
 */
function monthOf(firstDay: string) {
  const [, month = '', year] =
    firstDay.match(/^\d\d?-(\d\d?)-(\d{4})$/) ?? refuse(400, 'A month is written as 1-3-2024');
  return `${year}-${month.padStart(2, '0')}`;
}

async function sendPage(reply: FastifyReply, issue: Issue, page: number, width?: number) {
  // Leaving the width out is allowed, and `print` then gets undefined; zero, negative and broken
  // numbers are refused before anything is printed.
  if (width !== undefined && !(Number.isInteger(width) && width > 0)) refuse(400, 'width is a whole number from 1');
  const picture = found(await (await press()).print(issue, page, width), `Page ${page}`);
  await reply.type('image/jpeg').send(picture);
  return picture.buffer as ArrayBuffer;
}

export const editions: Twin = {
  name: 'editions',
  at: ['editions'],
  routes(app, world) {
    // Gives the address of the picture, not the picture itself; the app fetches that from
    // `v1EditionCoverPictureGet`.
    const coverOf = (issue: Issue, width: number) => ({
      publicationId: issue.title.id,
      editionId: idOf(issue),
      picture: `${world.addresses.editions}/v1/editions/${idOf(issue)}/cover.jpg?width=${width}`,
    });

    answer(app, EditionsApi, {
      v1EditionsGet: (publicationId, limit, month, reply) => {
        needKey(reply);
        // Without a month, undefined is passed on, and `issuesOf` takes its default, which fits
        // every day.
        return issuesOf(titleAt(publicationId), { limit, month: month && monthOf(month) }).map(editionOf);
      },
      v1EditionGet: async (editionId, reply) => {
        needKey(reply);
        const issue = issueAt(editionId);
        return { ...editionOf(issue), pageCount: (await press()).pageCountOf(issue) };
      },
      v1EditionPageGet: (editionId, page, width, reply) => {
        needKey(reply);
        return sendPage(reply, issueAt(editionId), page, width);
      },
      // Issues come newest first, so a limit of one gives the latest.
      v1PublicationCoverGet: (publicationId, width) =>
        coverOf(found(issuesOf(titleAt(publicationId), { limit: 1 })[0], 'An edition'), width),
      v1EditionCoverGet: (editionId, width) => coverOf(issueAt(editionId), width),
      v1EditionCoverPictureGet: (editionId, width, reply) => {
        // Looked up before the header is set, so the refusal of an unknown edition isn't kept for
        // a day.
        const issue = issueAt(editionId);
        return sendPage(reply.header('cache-control', 'max-age=86400'), issue, 1, width);
      },
    });
  },
};
