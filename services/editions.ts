import { apiClass } from './client';
import { get } from './operation';

export interface Edition {
  id: string;
  /** Its date: "5/3/2024". */
  name: string;
  publicationGUID: string;
  publicationName: string;
}

export interface EditionDetails extends Edition {
  pageCount: number;
}

export interface Cover {
  publicationId: string;
  editionId: string;
  /** The address of a picture that anyone may load. */
  picture: string;
}

/** Lists, details and pages need the library's key in this header; covers don't. */
export const KEY_HEADER = 'x-api-key';

/** Pages count from 1. Pictures are JPEG files: ask for them with `responseType: 'arraybuffer'`. */
export const EditionsApi = apiClass({
  /** Newest first: those of the month ("1-3-2024"), or else the latest. */
  v1EditionsGet: get('/v1/publications/{publicationId}/editions?{limit:number?}&{month?}').gives<Edition[]>(),
  v1EditionGet: get('/v1/editions/{editionId}').gives<EditionDetails>(),
  v1EditionPageGet: get('/v1/editions/{editionId}/pages/{page:number}?{width:number?}').gives<ArrayBuffer>(),
  v1PublicationCoverGet: get('/v1/publications/{publicationId}/cover?{width:number}').gives<Cover>(),
  v1EditionCoverGet: get('/v1/editions/{editionId}/cover?{width:number}').gives<Cover>(),
  v1EditionCoverPictureGet: get('/v1/editions/{editionId}/cover.jpg?{width:number}').gives<ArrayBuffer>(),
});
