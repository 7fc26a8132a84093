/*
 * Tests how named sheets are compiled, stored on a theme and inherited by dotted names. Each test
 * works on a fresh copy of a product theme, registered as "test", because compiling writes the
 * sheets into the theme record itself.
 */
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ThemeProvider, useStyle } from './context';
import { light } from './light';
import { Themed } from './Themed';
import { ThemeManager } from './ThemeManager';
import { theme as zentora } from './zentora';

let theme = zentora;
beforeEach(() => {
  theme = ThemeManager.extend(zentora);
  ThemeManager.register('test', theme);
  // The definitions are shared by the whole module, so one test's names would otherwise reach the
  // next.
  ThemeManager.components = {};
});

test('tokens become the values of the theme that asks', () => {
  ThemeManager.defineComponent('card', {
    title: { ...Themed.FontStyles.bold, fontSize: Themed.FontSizes.h4, color: Themed.Colors.accent },
    box: {
      width: '50%',
      margin: Themed.Metrics.baseMargin,
      shadowOffset: { height: 2, width: Themed.Metrics.section },
    },
    _tint: Themed.Colors.accent,
    _icons: Themed.Metrics.icons,
  });
  const sheet = ThemeManager.component('test', 'card');
  expect(sheet.title).toMatchObject({ fontWeight: 'bold', fontSize: 17, color: '#dd1f26' });
  expect(sheet.box).toEqual({ width: '50%', margin: 10, shadowOffset: { height: 2, width: 25 } });
  // Plain values are kept under the name with an underscore as well; getThemeStyleDef reads them
  // back from there when a compiled parent is inherited.
  expect(sheet._box).toEqual(sheet.box);
  expect(sheet).toMatchObject({ _tint: '#dd1f26', _icons: { small: 20 } });
  // No name leads to the default theme, where the accent is still the debug pink.
  expect(ThemeManager.component(undefined, 'card').title?.color).toBe('#e3e');
});

test('one sheet for a theme and a name, whatever is defined later', () => {
  const name = ThemeManager.defineComponent('tab', { bar: { height: 1 } });
  const sheet = ThemeManager.component('test', 'tab');
  // This replaces the definition only. The theme already holds its compiled sheet, which component
  // returns before it looks at definitions.
  ThemeManager.defineComponent('tab', { bar: { height: 2 } });
  expect(ThemeManager.component('test', 'tab')).toBe(sheet);

  const wrapper = ({ children }: PropsWithChildren) => <ThemeProvider value="test">{children}</ThemeProvider>;
  expect(renderHook(() => useStyle(name), { wrapper }).result.current).toBe(sheet);

  const extended = ThemeManager.extend(theme, { colors: { accent: '#123456' } });
  // The copy leaves out whatever is marked as compiled, so it builds its own sheet with its own
  // accent.
  expect(extended.tab).toBeUndefined();
  expect(theme.colors.accent).toBe('#dd1f26');
  expect(light.tab).toBeUndefined();
});

describe('a dotted name', () => {
  beforeEach(() => {
    ThemeManager.defineComponent('form', { text: { color: 'black', fontSize: 10 } });
    ThemeManager.defineComponent('form.a', { text: { margin: 9 } });
    ThemeManager.defineComponent('form.a.b', { text: { fontSize: 20 } });
  });

  test('changes members of its first segment alone', () => {
    // The parent is what stands before the first point, here "form". The margin of 9 from "form.a"
    // therefore stays out.
    expect(ThemeManager.component('test', 'form.a.b').text).toEqual({ color: 'black', fontSize: 20 });
  });

  test('yields to a parent compiled before it', () => {
    // Once compiled, "form" counts as the theme's own part and is merged after the child's
    // definition, so its fontSize of 10 covers the child's 20.
    ThemeManager.component('test', 'form');
    expect(ThemeManager.component('test', 'form.a.b').text).toEqual({ color: 'black', fontSize: 10 });
  });

  test('takes what the theme changes, its own after its parent’s', () => {
    theme.form = { text: { color: 'red', margin: 1 } };
    theme['form.a'] = { text: { margin: 2 } };
    // The margin goes from 9 in the definition to 1 from the theme's parent entry and ends as 2
    // from the theme's child entry.
    expect(ThemeManager.component('test', 'form.a').text).toEqual({ color: 'red', fontSize: 10, margin: 2 });
  });
});

// The second name is found on every plain object through its prototype, so a bare lookup would not
// notice that it is no colour. The third names a table that does not exist.
test.each(['$colors.nothing', '$colors.constructor', '$shades.accent'])(
  'an unknown token %s gives an empty sheet',
  (color) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    const error = jest.spyOn(console, 'error').mockImplementation();
    ThemeManager.defineComponent('broken', { text: { color } });
    expect(ThemeManager.component('test', 'broken')).toEqual({});
    expect(warn.mock.calls[0]?.[0]).toBe('failed to compile theme(test) style(broken)');
    expect(error).toHaveBeenCalledWith(expect.any(Error));

    ThemeManager.defineComponent('broken', { text: { color: Themed.Colors.link } });
    // A failed compile is not stored on the theme, so a corrected definition works at the next
    // request.
    expect(ThemeManager.component('test', 'broken').text?.color).toBe('#21418d');
    warn.mockRestore();
    error.mockRestore();
  },
);
