/*
 * Checks that the bar with the close button keeps clear of the status bar in both full-screen
 * viewers, by faking a high top inset and reading the bar's position from the drawn tree.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { startApp } from '../../../start/testing';
import { GalleryModal } from '../html/gallery/GalleryModal';
import { ImageExpandZoom } from './ImageExpandZoom';

const hideModal = () => {};

test.each([
  ['one picture', <ImageExpandZoom hideModal={hideModal} image={{ url: 'a.jpg' }} key="one" visible />],
  ['a gallery', <GalleryModal activeSlide={0} entries={[]} hideModal={hideModal} key="gallery" />],
])('the buttons over %s stand below a high status bar', async (_, viewer) => {
  // useBarTop takes the larger of this inset and 5 % of the window's height, so 90 wins in a
  // window less than 1800 high.
  const insets = jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 90, right: 0, bottom: 0, left: 0 });
  const app = await startApp();
  app.renderScreen(() => viewer);
  let bar = screen.getByLabelText('Close').parent;
  // Climbs from the button to its nearest absolutely positioned ancestor, which carries the top.
  while (bar && StyleSheet.flatten(bar.props.style)?.position !== 'absolute') bar = bar.parent;
  expect(StyleSheet.flatten(bar?.props.style).top).toBe(90);
  insets.mockReset();
});
