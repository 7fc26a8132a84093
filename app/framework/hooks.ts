// The framework lives in the app's one store.
export { useDispatch as useOrvoDispatch, useSelector as useOrvoSelector } from '../core';
