/** The fields that `defaults` names, each taken from the answer unless it is missing or null there. */
export const orDefaults = <Fields extends object>(answer: object | null | undefined, defaults: Fields) =>
  Object.fromEntries(
    Object.entries(defaults).map(([name, value]) => [name, (answer as Record<string, unknown>)?.[name] ?? value]),
  ) as Fields;
