/*
 * Shows the chosen notice as a sheet with a close button, an optional link and the terms and
 * conditions. The record comes from the store, and its texts are reduced to strings before
 * anything is decided or drawn. A record with neither header nor body is not shown: the screen
 * draws nothing and goes back as soon as it has the focus. Both links go through one function that
 * opens the address and logs the press.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Linking, Text } from 'react-native';
import { redactError, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { useTranslation } from '../../i18n';
import { dismissModal, navigateBack, RouteNames } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Button, OrvoModal, Touchable } from '../../ui/ui';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsData } from '../dispatcher/AnalyticsData';
import { AnalyticsEvents } from '../names';
import { StandardModalLayout } from './StandardModalLayout';
import { InfoModalSelectors } from './selectors';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Between button and link the gap is 20 + 12 = 32 points, and between the two links 12 + 8 + 12 =
 * 32. The negative margin takes back the padding below the last link, so that it adds no space
 * there.
 */
const STYLE = ThemeManager.defineComponent('InfoModal', {
  buttonContainer: { alignSelf: 'stretch', marginTop: 8, marginBottom: 20 },
  button: { backgroundColor: Colors.accent },
  buttonText: { color: Colors.onAccent },
  // The links' padding makes them high enough for a finger, and is part of the 32 points between the lines.
  link: { paddingVertical: 12 },
  termsLink: { paddingVertical: 12, marginTop: 8, marginBottom: -12 },
  text: { ...FontStyles.regular, fontSize: FontSizes.regular, textAlign: 'center', color: Colors.textDark },
  terms: { ...FontStyles.bold, textDecorationLine: 'underline', color: Colors.greyedText },
});

/**
 * Each event needs a map of its own. The dispatcher writes the event id and date into it and keeps
 * values it finds, so a shared map would repeat the first event's.
 */
const log = (name: string) => Analytics.logEvent(new AnalyticsData(name, {}));

/** Editors write these records by hand. */
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** The notice that was chosen at this start. */
export const InfoModal = () => {
  const modal = useSelector(InfoModalSelectors.selectCurrentInfoModal);
  const { TC } = useConfig();
  const styles = useStyle(STYLE);
  const { t } = useTranslation('featureDialogs');
  const headerText = textOf(modal.headerText);
  const bodyText = textOf(modal.bodyText);
  const extraInfo = textOf(modal.extraInfo);
  // Extra information alone does not make a notice: such a record counts as empty too.
  const isEmpty = !headerText && !bodyText;

  // Runs at each focus, and again if isEmpty changes meanwhile. Without useCallback every render
  // would pass a new function and log another view.
  useFocusEffect(
    useCallback(() => {
      log(AnalyticsEvents.NOTE_VIEW);
      if (isEmpty) navigateBack();
    }, [isEmpty]),
  );

  // Without an address nothing happens and nothing is logged. If either call to Linking rejects,
  // the event is left out and the error is written to the console.
  const open = async (address: string) => {
    if (!address) return;
    try {
      if (await Linking.canOpenURL(address)) await Linking.openURL(address);
      // The address decides the event, so an extra link that equals the terms address is logged as
      // the terms.
      log(address === TC ? AnalyticsEvents.TERMS_AND_CONDITIONS_LINK : AnalyticsEvents.NOTE_READ_MORE);
    } catch (error) {
      console.error(redactError(error));
    }
  };

  // Has to stay below the hooks, which must run in the same order at every render.
  if (isEmpty) return null;
  // The close button falls back to a translated label when the record has no text for it.
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} hideCloseButton>
      <StandardModalLayout bodyText={bodyText} headline={headerText} icon="icon_warning">
        <Button
          analyticsName={AnalyticsEvents.NAVIGATE_BACK}
          containerStyle={styles.buttonContainer}
          onPress={() => dismissModal(RouteNames.InfoModal)}
          style={styles.button}
          textStyle={styles.buttonText}
        >
          {textOf(modal.buttonText) || t('components~Close')}
        </Button>
        {extraInfo ? (
          <Touchable accessibilityRole="link" onPress={() => open(textOf(modal.extraInfoUrl))} style={styles.link}>
            <Text style={styles.text}>{extraInfo}</Text>
          </Touchable>
        ) : null}
        <Touchable accessibilityRole="link" onPress={() => open(TC)} style={styles.termsLink}>
          <Text style={[styles.text, styles.terms]}>{t('View Terms and Conditions')}</Text>
        </Touchable>
      </StandardModalLayout>
    </OrvoModal>
  );
};
