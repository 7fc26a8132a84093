import { identity } from '../../../platform/identity';

/** The sign-ins that have no answer yet. A restart in a test clears them. */
export const signInsUnderWay = new Set<{ maker: string }>();

/**
 * An account that isn't let in is let go: the next press asks which one, and no later start tries it again. But whoever
 * is signed in by now needs theirs to prove who they are, and so will whoever has pressed twice and still waits.
 */
export const orForget = async <Result>(
  maker: string,
  forget: () => Promise<unknown>,
  signIn: () => Promise<Result>,
): Promise<Result> => {
  const own = { maker };
  signInsUnderWay.add(own);
  try {
    return await signIn();
  } catch (error) {
    signInsUnderWay.delete(own);
    const isNeeded = identity.currentUser()?.email || [...signInsUnderWay].some((other) => other.maker === maker);
    if (!isNeeded) await forget();
    throw error;
  } finally {
    signInsUnderWay.delete(own);
  }
};
