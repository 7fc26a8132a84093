/*
 * Checks when a pictogram is hidden from screen readers, though it is drawn in every case.
 */
import { render, screen } from '@testing-library/react-native';
import { appGlyphs } from './glyphs';
import { Icon } from './Icon';

// Icon sets draw an empty text until their font is loaded, so it has to count as loaded.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

test.each([
  ['hears nothing of a pictogram', {}, 0],
  ['hears its label', { accessibilityLabel: 'Subscribers only' }, 1],
  ['can press one that does something', { onPress: () => {} }, 1],
])('a screen reader %s', (_, props, heard) => {
  render(<Icon name="icon_locked" {...props} />);
  expect(screen.queryAllByText(appGlyphs.icon_locked)).toHaveLength(heard);
  expect(screen.getByText(appGlyphs.icon_locked, { includeHiddenElements: true })).toBeTruthy();
});
