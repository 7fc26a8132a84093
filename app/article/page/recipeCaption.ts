import { useMemo } from 'react';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import type { CaptionEntry } from '../components/Caption';

/** A recipe's figures, which stand in the place of the lead picture's caption. */
export const useGetRecipeCaption = (recipe: ArticleModel['recipe']): CaptionEntry[] | null => {
  const { t } = useTranslation('article');
  return useMemo(() => {
    const entries = [
      { label: t('Ingredients'), value: recipe?.ingredients?.length ?? 0 },
      { label: t('Servings'), value: recipe?.servings ?? 0 },
    ].filter(({ value }) => Boolean(value));
    return entries.length ? entries : null;
  }, [recipe, t]);
};
