/*
 * Draws the home header in one of two layouts, chosen by the current site. The main site, or no
 * site yet, gets its logo at the left, shrunk where room is short, and the buttons at the right.
 * Another site gets a back button, its logo in the middle and the same buttons. The buttons come
 * from a slot that other features fill, and taps on either logo go to one shared counter.
 */
import { type ComponentType, memo, type ReactNode, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createSlot, useSelector } from '../../core';
import { getCurrentSite, PlatformConstants, type SitemapEntry } from '../../core/config';
import { navigateTo, navToMainApp, RouteActions } from '../../navigation';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { HeaderBackButton, SiteLogo } from '../../ui/ui';
import { isMainSite } from '../site';
import { countDebugTap } from './debugTaps';

const { FontStyles } = Themed;
const STYLE = ThemeManager.defineComponent('HomeTabHeader', {
  container: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  // The arrow stands in the middle of its button.
  side: { flex: 1, flexDirection: 'row', marginLeft: -8 },
  rest: { flex: 1, flexDirection: 'row', marginRight: 8 },
});
const RIGHT_STYLE = ThemeManager.defineComponent('HomeTabHeader.right', {
  rightIconContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
});
const APP_BAR_STYLE = ThemeManager.defineComponent('appBarHeader', {
  logo: { justifyContent: 'center' },
  text: {
    ...FontStyles.bold,
    position: 'absolute',
    top: -6,
    left: -4,
    paddingHorizontal: 2,
    fontSize: 10,
    color: 'white',
    backgroundColor: 'red',
  },
});

/**
 * Height without the safe area. The top inset is added to both height and padding, so an inset of
 * 40 gives a header of 96 with 56 left for its content.
 */
const HEIGHT = 56;

/** The logo, and behind it the way into the debug screen. */
const AppBarImage = ({ site }: { site?: SitemapEntry }) => {
  const styles = useStyle(APP_BAR_STYLE);
  // The counter lives outside the component, so taps go on counting when the header is drawn anew
  // or changes its layout.
  const onHeaderPress = () => {
    if (countDebugTap()) navigateTo(RouteActions.Debug());
  };
  // The pressable is no accessibility element itself, which leaves the image with the site's name
  // for a screen reader to find.
  return (
    <Pressable accessible={false} focusable={false} onPress={onHeaderPress}>
      <View accessibilityLabel={site?.name} accessibilityRole="image" style={styles.logo}>
        <SiteLogo site={site} />
        {__APP__.env === 'beta' ? <Text style={styles.text}>{__TEST__ ? 'QA' : 'BETA'}</Text> : null}
      </View>
    </Pressable>
  );
};

/** Takes the room that the buttons leave, and draws its child smaller where that is too little. */
const HomeTabTitle = ({ children }: { children: ReactNode }) => {
  const [room, setRoom] = useState(0);
  const [needed, setNeeded] = useState(0);
  // Both widths are 0 until layout has reported them, and the child keeps its full size until
  // then. With 150 of room and 200 needed the scale is 0.75. A transform leaves the measured
  // layout width as it was, so shrinking doesn't set off another round of measuring.
  const scale = room && needed > room ? room / needed : 1;
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={useStyle(STYLE).rest}>
      <View
        onLayout={({ nativeEvent }) => setNeeded(nativeEvent.layout.width)}
        style={scale < 1 && { transform: [{ scale }], transformOrigin: 'left' }}
      >
        {children}
      </View>
    </View>
  );
};

/** What other features show at the right of the home header, by name: the list is start/screens/widgets.tsx. */
export const homeHeaderButtons = createSlot<Record<string, ComponentType>>({});

const HomeTabHeaderRight = () => {
  const styles = useStyle(RIGHT_STYLE);
  // Buttons stand in the order of the slot's keys, and the name serves as the React key.
  const buttons = homeHeaderButtons.useValue();
  return (
    <View style={styles.rightIconContainer}>
      {Object.entries(buttons).map(([name, Button]) => (
        <Button key={name} />
      ))}
    </View>
  );
};

/** The header over the streams: the product's own, or that of the section site that is shown. */
export const HomeTabHeader = memo(() => {
  const styles = useStyle(STYLE);
  const { top } = useSafeAreaInsets();
  const site = useSelector(getCurrentSite);
  const { header, headerForSite } = PlatformConstants.instance.style;
  if (!site || isMainSite(site.id)) {
    return (
      <View style={[header.headerStyle, styles.container, { paddingTop: top, height: HEIGHT + top }]}>
        <HomeTabTitle>
          <AppBarImage site={site} />
        </HomeTabTitle>
        <HomeTabHeaderRight />
      </View>
    );
  }
  // The parts on both sides of the logo have flex 1, which keeps it near the middle however many
  // buttons there are.
  return (
    <View style={[headerForSite(site).headerStyle, styles.container, { paddingTop: top, height: HEIGHT + top }]}>
      <View style={styles.side}>
        <HeaderBackButton color={site.color} onPress={navToMainApp} />
      </View>
      <AppBarImage site={site} />
      <View style={{ flex: 1 }}>
        <HomeTabHeaderRight />
      </View>
    </View>
  );
});
