/*
 * Shows a heading in each of its six sizes and the text in its plain, bold, error and disabled
 * looks. The words come from the translations.
 */
import { useTranslation } from '../../../app/i18n';
import { Heading } from '../../../app/ui/controls/Heading';
import { StyledText } from '../../../app/ui/controls/StyledText';
import { Section } from './Section';

/**
 * "as const" keeps the literal names, so each fits the type prop of Heading; a plain string would
 * be too wide.
 */
const sizes = ['one', 'two', 'three', 'four', 'five', 'six'] as const;

export const Words = () => {
  const { t } = useTranslation('auth');
  return (
    <Section name="Headings and text">
      {sizes.map((size) => (
        <Heading key={size} type={size}>
          {t('Sign in')}
        </Heading>
      ))}
      <StyledText>{t('Forgot password?')}</StyledText>
      <StyledText bold>{t('Forgot password?')}</StyledText>
      <StyledText error>{t('Forgot password?')}</StyledText>
      <StyledText disabled>{t('Forgot password?')}</StyledText>
    </Section>
  );
};
