const label = '[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?';
/** The HTML standard's pattern, except that the domain needs a full stop. */
export const EMAIL_PATTERN = new RegExp(`^[a-zA-Z0-9.!#$%&'*+/=?^_\`{|}~-]+@${label}(?:\\.${label})+$`);

/** A digit counts as a special character; a space, a tilde and a backquote don't. */
export const DIGIT_OR_SPECIAL = /[0-9!@#$%^&*()_+\-=[\]{};':"\\|,.<>/?]/;
