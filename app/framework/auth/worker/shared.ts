import { identity } from '../../../../platform/identity';
import { ErrorHandlingAsync } from '../../base/errors';
import { firebaseErrorMapper, OrvoAuthErrorCreators } from '../errors';

export const withErrorHandler_ = ErrorHandlingAsync.executeBlockAndMapWithDefault_([firebaseErrorMapper]);

/** Waits for the reader of the last start: until they are known again the port says that nobody is signed in. */
export const currentUser = async () => {
  await identity.ready();
  return identity.currentUser();
};

/** Gives a test of whether whoever is signed in now still is: an errand's later steps are for them or for nobody. */
export const watchReader = async () => {
  const uid = (await currentUser())?.uid;
  return () => identity.currentUser()?.uid === uid;
};

export const signedInUser = async () => {
  const user = await currentUser();
  if (!user) throw OrvoAuthErrorCreators.noUser();
  return user;
};
