import gt from 'semver/functions/gt';

/** A version with one to three parts as one with three. */
export const normalizeVersion = (version: string): string => {
  const numbers = version
    .split('.')
    .map((piece) => Number.parseInt(piece, 10))
    .filter((number) => !Number.isNaN(number));
  if (numbers.length === 0 || numbers.length > 3) throw new Error(`Invalid version number: [${version}]`);
  return numbers.length === 3 ? version : [...numbers, 0, 0].slice(0, 3).join('.');
};

/** Whether the installed app is older than the configuration allows. A minimum that can't be read asks for nothing. */
export const isOutOfDate = (minimum: string | undefined, installed: string): boolean => {
  const version = installed.replace('H', '');
  if (version === '0.0.0' || !minimum) return false;
  try {
    return gt(normalizeVersion(minimum), normalizeVersion(version));
  } catch (error) {
    console.error('The minimum version can not be compared', (error as Error).message);
    return false;
  }
};
