import { frameworkLine } from './logger';

/** The lines that were written as errors, the framework's each after its logger's name. Let the clock run first. */
export const watchLog = () => {
  const spy = jest.spyOn(console, 'error').mockImplementation(() => {});
  return (about: string) =>
    spy.mock.calls
      .map((values) => values.join(' '))
      .map((line) => frameworkLine(line) ?? line)
      .filter((line) => line.includes(about));
};
