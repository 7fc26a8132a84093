/** The lines that the framework's logger has written, each after its logger's name. Let the clock run first. */
export const watchLog = () => {
  const spy = jest.spyOn(console, 'error').mockImplementation(() => {});
  return (about: string) => spy.mock.calls.map((values) => values.join(' ')).filter((line) => line.includes(about));
};
