/*
 * Draws a recipe's ingredients as a bulleted list under a heading, with a second heading below it
 * when the article's text follows as the method. RecipeIngredients turns its array into one row
 * per entry, and each row hands its properties to ingredientText, which joins amount, measure and
 * name into one line. Both components read the same style sheet.
 */
import { Text, View } from 'react-native';
import type { ArticleModel } from '../../framework';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * In a style array the later entry wins, so the second heading, drawn with heading and then
 * method, gets margins of 17 above and 0 below in place of 10 and 12.
 */
const STYLE = ThemeManager.defineComponent('ArticleComponents.RecipeIngredients', {
  heading: {
    ...FontStyles.bold,
    fontSize: FontSizes.h5,
    lineHeight: 20,
    color: Colors.textDark,
    marginTop: 10,
    marginBottom: 12,
  },
  method: { marginTop: 17, marginBottom: 0 },
  line: { flexDirection: 'row' },
  text: { ...FontStyles.regular, fontSize: FontSizes.regular, lineHeight: 26, color: Colors.textDark, flexShrink: 1 },
  bullet: { marginRight: 12 },
});

type Ingredient = NonNullable<NonNullable<ArticleModel['recipe']>['ingredients']>[number];

/** "2 cups flour", "3 eggs", "salt": without an amount there is no measure either. */
const ingredientText = ({ quantity, unit, ingredient }: Ingredient) => {
  // The string '0' counts as true, so it needs a check of its own: '0', 'pinch' and 'salt' give
  // "salt".
  const hasAmount = Boolean(quantity) && quantity !== '0';
  // The filter drops a missing unit before the join, so no double space is left between amount and
  // name.
  return [...(hasAmount ? [quantity, unit] : []), ingredient].filter(Boolean).join(' ');
};

export const RecipeIngredient = (props: Ingredient) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.line}>
      <Text style={[styles.text, styles.bullet]}>•</Text>
      <Text style={styles.text}>{ingredientText(props)}</Text>
    </View>
  );
};

interface RecipeIngredientsProps {
  ingredients: Ingredient[];
  /** The article's text follows, and says what to do with them. */
  hasMethod: boolean;
}

export const RecipeIngredients = ({ ingredients, hasMethod }: RecipeIngredientsProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('Ingredients')}
      </Text>
      {ingredients.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, and may name one thing twice.
        <RecipeIngredient key={`${index}${item.quantity}${item.unit}${item.ingredient}`} {...item} />
      ))}
      {hasMethod ? (
        <Text accessibilityRole="header" style={[styles.heading, styles.method]}>
          {t('Method')}
        </Text>
      ) : null}
    </>
  );
};
