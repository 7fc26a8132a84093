import { jwtDecode } from 'jwt-decode';

/** What the profile service says about a reader to the comment server. */
export interface CoralToken {
  /** In seconds since the epoch. */
  exp: number;
  user: { id: string; username: string };
}

/** A token must outlast the request that it goes with. */
const LEAST_LIFE = 60_000;

export const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Only reads it: the server checks the signature. */
export const decodeCoralToken = (token: string): CoralToken | undefined => {
  if (!token) return undefined;
  try {
    const { exp, user } = jwtDecode<{ exp?: number; user?: Record<string, unknown> }>(token);
    return { exp: Number(exp) || 0, user: { id: textOf(user?.id), username: textOf(user?.username) } };
  } catch {
    // The decoder's error quotes the token.
    console.warn('The comment token cannot be read');
    return undefined;
  }
};

export const isTokenValid = (token: string) => (decodeCoralToken(token)?.exp ?? 0) * 1000 > Date.now() + LEAST_LIFE;
