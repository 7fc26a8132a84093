/*
 * Shows a sport post as a card coloured by its event. findSportEvent turns the event type into a
 * name, colours, an icon and a layout, and EventCard draws a band across the top for a featured
 * event or a column beside the text for the others. The post's body comes in as children and
 * stands in the main row of both layouts. An error boundary around the card logs a failure and
 * shows nothing.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createLogger, redactError } from '../../core';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary, Icon } from '../../ui/ui';
import { bold, centred, row } from '../style';
import { Card } from './pieces';
import { findSportEvent } from './sportEvents';

const logger = createLogger('LiveItemsSport');

/**
 * The container's hidden overflow cuts the coloured area to its rounded corners.
 */
const STYLE = ThemeManager.defineComponent('liveItemsSport', {
  container: { borderRadius: 4, overflow: 'hidden' },
  main: { flexDirection: 'row' },
  childrenContainer: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
  iconViewFeatured: { ...row, justifyContent: 'space-evenly', padding: 12 },
  iconViewStandard: { ...centred, padding: 16, minWidth: 80 },
  bold: { ...bold, color: Themed.Colors.primaryLight, letterSpacing: 0.5, textAlign: 'center', flexShrink: 1 },
});

interface SportLiveItemProps {
  eventType?: string;
  children: ReactNode;
}

const EventCard = ({ eventType, children }: SportLiveItemProps) => {
  const styles = useStyle(STYLE);
  const { name, description, icon, iconSize, iconColor, backgroundColor, featured } = findSportEvent(eventType);
  const glyph = icon && <Icon color={iconColor} name={icon} size={iconSize} />;
  // The band uses this on both sides of the glyph, and flexShrink in its style lets a long word
  // give way instead of pushing the glyph out.
  const word = <Text style={[styles.bold, { fontSize: name === 'Try' ? 28 : 16 }]}>{description.toUpperCase()}</Text>;
  // A screen reader hears the event once, in place of its picture.
  const spoken = icon && ({ accessible: true, accessibilityRole: 'image', accessibilityLabel: description } as const);
  // Without an icon, spoken is falsy and adds no properties. The standard layout draws no word, so
  // there the label is what names the event.
  return (
    <Card headerTop={8}>
      <View style={styles.container}>
        {featured ? (
          <View {...spoken} style={[styles.iconViewFeatured, { backgroundColor }]}>
            {word}
            {glyph}
            {word}
          </View>
        ) : null}
        <View style={styles.main}>
          {featured ? null : (
            <View {...spoken} style={[styles.iconViewStandard, { backgroundColor }]}>
              {glyph}
            </View>
          )}
          <View style={[styles.childrenContainer, { paddingVertical: featured ? 12 : 8 }]}>{children}</View>
        </View>
      </View>
    </Card>
  );
};

/**
 * The post's body is drawn inside this boundary, so its errors end up here too, unless something
 * below catches them first.
 */
const leaveOut = (error: unknown) => {
  logger.error('Showing an event:', redactError(error));
  return null;
};

/** A goal, a try, a wicket: the post as a card in its event's colour. */
export const SportLiveItem = (props: SportLiveItemProps) => (
  <ErrorBoundary renderError={leaveOut}>
    <EventCard {...props} />
  </ErrorBoundary>
);
