export { debugEvent, logDebug } from '../../analytics';
