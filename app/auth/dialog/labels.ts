/*
 * Labels of the address field, translated once, at import.
 */
import { translate } from '../../i18n';

export const INPUT_EMPTY_PLACEHOLDER = translate('auth~Enter your email address');
export const INPUT_FILLED_PLACEHOLDER = translate('auth~Email address');
