/*
 * Draws a card with a search field that opens the hub on the results for the phrase entered. The
 * widget supplies the texts, the validation and the banner from the configuration, while
 * `SearchField` sits inside the form and handles the submission. The phrase lives in the form's
 * own state and is cleared after the hub has been asked to open.
 */
import { useMemo } from 'react';
import { useFormContext } from 'react-hook-form';
import { Text, View } from 'react-native';
import { object, string } from 'yup';
import { AnalyticsEvents } from '../../analytics';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Form } from '../../ui/form/ui';
import { ZentoraProductLogo } from '../../ui/ui';
import { Banner, FieldAndButton, HubTitle, openHub, useMatricStyle } from './parts';

const STYLE = ThemeManager.defineComponent('MatricResults.SearchFormWidget', {
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', columnGap: 12, marginVertical: 4 },
  divider: { width: 1, height: 24, backgroundColor: Themed.Colors.primaryLight },
});

/**
 * Serves both as the form's first values and as those it returns to after a search; its type also
 * describes what is submitted.
 */
const empty = { search: '' };

/**
 * A component of its own because `useFormContext` finds the form only from below `Form`. The
 * widget that renders the form couldn't call it. The reset hangs on `finally`, so the field is
 * emptied whether or not the hub opened.
 */
const SearchField = () => {
  const { t } = useTranslation('widgets');
  const { reset } = useFormContext();
  return (
    <FieldAndButton
      button={{ text: t('Search'), analyticsName: AnalyticsEvents.MATRIC_SEARCH_SUBMIT }}
      name="search"
      onFirstInteractedAnalytics={AnalyticsEvents.MATRIC_SEARCH_INTERACTED}
      onSubmit={({ search }: typeof empty) =>
        void openHub(`/${t('search')}?term=${search}`).finally(() => reset(empty))
      }
      placeholder={t('Start typing here')}
      returnKeyType="search"
    />
  );
};

/** Looks a result up in the hub on the product's site. */
export const SearchFormWidget = () => {
  const shared = useMatricStyle();
  const styles = useStyle(STYLE);
  const { t } = useTranslation('widgets');
  const { matricResults, ads } = useConfig();
  // The message is translated when the schema is built, so a new `t` has to build it again.
  // Otherwise the form keeps getting the same object.
  const schema = useMemo(() => object({ search: string().required(t('Please enter a search phrase.')) }), [t]);
  return (
    <View style={shared.card}>
      <View style={styles.header}>
        <ZentoraProductLogo height={20} light />
        <View style={styles.divider} />
        <HubTitle emblemWidth={26} title={t('Matric Results')} />
      </View>
      <Text accessibilityRole="header" style={shared.heading}>
        {matricResults.header}
      </Text>
      <Text style={shared.text}>{matricResults.info}</Text>
      <Form defaultValues={empty} validationMode="onBlur" validationSchema={schema}>
        <SearchField />
      </Form>
      <Banner page={ads?.matricResults} />
    </View>
  );
};
