/** A browser introduces itself, and lets no page do so in its place. */
export const getUserAgent = async (): Promise<string> => '';
