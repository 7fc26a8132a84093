/** The creator of an action that carries nothing: `plain(CLEAR)`. */
export const plain =
  <Type extends string>(type: Type) =>
  () => ({ type });

/** The creator of an action whose payload is its one argument: `carrying(RENAME)<{ name: string }>`. */
export const carrying =
  <Type extends string>(type: Type) =>
  <Payload>(payload: Payload) => ({ type, payload });
