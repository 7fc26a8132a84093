import { deployment } from '../../../deployments';
import { LONGEST_READ, send } from '../../../services/client';
import { createHttp } from '../../../services/http';
import { getUser, isSubscribed } from '../../auth';
import { getState } from '../../core';
import { AppFeatures, configGet } from '../../core/config';
import { decodeCoralToken } from './token';

const endpoint = () =>
  AppFeatures.CORAL_STAGING ? deployment.comments.staging : configGet().comments?.coralUrl || deployment.comments.live;

/** Only subscribers with a name send their token. Everybody else reads the comments anonymously. */
const shouldUseToken = (token: string) =>
  isSubscribed(getUser(getState())) && Boolean(decodeCoralToken(token)?.user.username);

export const CoralClient = {
  /** For one call, with the address and the reader of this moment. Unlike a payment, a comment has a time limit. */
  create(token: string) {
    const url = endpoint();
    const http = createHttp({ headers: shouldUseToken(token) ? { Authorization: `Bearer ${token}` } : {} });
    return { post: (data: object) => send(http.request, { method: 'POST', url, data, timeout: LONGEST_READ }) };
  },
};
