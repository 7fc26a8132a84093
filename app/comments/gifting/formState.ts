/**
 * Keeps the state of the gift form: each call of `setter` registers a handler for one field under
 * its action type and returns the creator of that action, and `formReducer` looks the handler up
 * by type. The calls run when the module loads, so the table is full before the first action.
 */
const StateKeys = {
  NUM_SHARES: 'numShares',
  EMAIL: 'email',
  ERROR: 'error',
  DISABLE_BUTTON: 'disableButton',
  HAS_INTERACTED: 'hasInteracted',
  IS_LOADING: 'isLoading',
} as const;

export const initState = (numShares: number) => ({
  /** Lowered at the press, before the service has counted. */
  numShares,
  email: '',
  error: '',
  disableButton: true,
  hasInteracted: false,
  isLoading: false,
});

type FormState = ReturnType<typeof initState>;

interface FormAction {
  type: string;
  payload: unknown;
}

/**
 * Must stand above the `setter` calls, which write into it. A type used twice would keep only the
 * last handler.
 */
const handlers: Record<string, (state: FormState, payload: unknown) => FormState> = {};

const updateState = (field: keyof FormState) => (state: FormState, payload: unknown) => ({
  ...state,
  [field]: payload,
});

/** The creator of the action that sets this field. */
const setter = <Field extends keyof FormState>(type: string, field: Field) => {
  handlers[type] = updateState(field);
  return (payload: FormState[Field]): FormAction => ({ type, payload });
};

export const setNumShares = setter('ShareSubscriberArticleForm/UPDATE_NUM_SHARES', StateKeys.NUM_SHARES);
export const setEmail = setter('ShareSubscriberArticleForm/SET_EMAIL', StateKeys.EMAIL);
export const setError = setter('ShareSubscriberArticleForm/SET_ERROR', StateKeys.ERROR);
export const setDisableButton = setter('ShareSubscriberArticleForm/SET_DISABLE_BUTTON', StateKeys.DISABLE_BUTTON);
export const setHasInteracted = setter('ShareSubscriberArticleForm/SET_HAS_INTERACTED', StateKeys.HAS_INTERACTED);
export const setIsLoading = setter('ShareSubscriberArticleForm/SET_IS_LOADING', StateKeys.IS_LOADING);

/**
 * An unknown type returns the same object, so React has nothing to redraw.
 */
export const formReducer = (state: FormState, { type, payload }: FormAction) =>
  handlers[type]?.(state, payload) ?? state;
