/*
 * Offers a chip for each language and changes the language of the whole app on a press.
 */
import { i18n, type Language, languages, useTranslation } from '../../i18n';
import { Chips, Section } from '../controls';

const choices = languages.map((code): [string, Language] => [code, code]);

const choose = (code: string) => {
  // The promise is dropped, as useTranslation draws the section again after the change.
  if (code !== i18n.language) void i18n.changeLanguage(code);
};

export const LanguageSwitcher = () => {
  // Draws again in the new language.
  useTranslation();
  return (
    <Section heading="Language">
      <Chips choices={choices} current={i18n.language} name="Language" onPress={choose} />
    </Section>
  );
};
