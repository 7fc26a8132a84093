import { useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { getCommentSettings } from '../selectors';
import { useCommentStyle } from '../style';

const WARNING_LIMIT = 50;

/** The limits of a comment, how many characters this text leaves, and the look of that count. */
export const useRemaining = (text: string) => {
  const styles = useCommentStyle();
  const { min, max } = useSelector(getCommentSettings).charCount;
  const warningLimit = useSelector(ConfigSelectors.getCommentsConfig)?.warningLimit ?? WARNING_LIMIT;
  const remaining = max - text.trim().length;
  const isAtLimit = remaining <= 0;
  const belowLimit = remaining <= warningLimit ? styles.characterTextWarn : styles.characterText;
  return { min, max, remaining, isAtLimit, counterStyle: isAtLimit ? styles.characterTextLimit : belowLimit };
};
