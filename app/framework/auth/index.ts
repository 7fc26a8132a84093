// The framework's sign-in stack. It runs beside the app's own (`app/auth`), and both know the same reader.
export { AuthSelectors } from './selectors';
export { AuthActions } from './slice';
export {
  AuthActionStatus,
  AuthClaim,
  type AuthState,
  AuthUserType,
  type FlowRecord,
  type OrvoAuthUser,
  type PasswordCriterion,
  SignInProvider,
} from './types';
export { AuthUtils } from './user';
export { OrvoAuthValidators } from './validators';
