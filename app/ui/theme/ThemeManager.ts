import { dark, light, type ThemeDefinition } from './light';
import { isPlain, merge, type Plain } from './merge';
import { type CompiledSheet, type SheetEntries, type SheetName, sheetBuilder } from './sheetBuilder';

type SheetDefinition = Record<string, unknown>;

const parentOf = (name: string) => name.slice(0, name.indexOf('.'));

const isCompiled = (value: unknown) => isPlain(value) && value._compiled === true;

/** A theme's fields without what was made for it at run time, so that a copy compiles its own sheets. */
const withoutCompiled = (theme: Plain) =>
  Object.fromEntries(Object.entries(theme).filter(([key, value]) => key !== '_compiler' && !isCompiled(value)));

/** Named style sheets, written with theme tokens and compiled once for each theme that asks for them. */
export const ThemeManager = {
  registry: { default: light } as Record<string, ThemeDefinition>,
  components: {} as Record<string, SheetDefinition>,
  Base: light,
  Light: light,
  Default: light,
  Dark: dark,
  /** Compiles on every request instead of once. */
  noCache: false,
  compiled: false,

  register(themeName: string, theme: ThemeDefinition) {
    ThemeManager.registry[themeName] = theme;
  },

  get: (themeName?: string): ThemeDefinition => ThemeManager.registry[themeName ?? ''] ?? ThemeManager.Default,

  /** Returns the name, typed for `useStyle`. A theme that has compiled this name before keeps what it compiled. */
  defineComponent<Names extends string>(sheetName: string, definition: SheetEntries<Names>): SheetName<Names> {
    ThemeManager.components[sheetName] = definition;
    return sheetName as SheetName<Names>;
  },

  /** The sheet "Parent.variant": every entry of the parent, with these changes. */
  defineVariant<Parent extends SheetName, Names extends string>(
    parent: Parent,
    variant: string,
    changes: SheetEntries<Names>,
  ): Parent & SheetName<Names> {
    const sheetName = `${parent}.${variant}`;
    ThemeManager.components[sheetName] = merge(ThemeManager.components[parent], changes);
    return sheetName as Parent & SheetName<Names>;
  },

  component(themeName: string | undefined, sheetName: string): CompiledSheet {
    const theme = ThemeManager.get(themeName ?? 'default');
    const known = theme[sheetName];
    if (known?._compiled) return known;
    try {
      const definition = ThemeManager.isInheritedStyle(sheetName)
        ? ThemeManager.inheritStyle(theme, sheetName)
        : merge(ThemeManager.components[sheetName], ThemeManager.getThemeStyleDef(theme, sheetName));
      if (!theme._compiler) ThemeManager.compileTheme(theme);
      const sheet = { ...theme._compiler?.create(definition), _compiled: true } as CompiledSheet;
      if (!ThemeManager.noCache) theme[sheetName] = sheet;
      return sheet;
    } catch (error) {
      const failure = `failed to compile theme(${themeName}) style(${sheetName})`;
      console.warn(failure, error, known, ThemeManager.components[sheetName]);
      console.error(error);
      return {};
    }
  },

  /**
   * Compiles every sheet that is known by now. The browser works out the whole page again for each new one, which a
   * reader would wait for when a dialog or page opens for the first time.
   */
  compileSheets(themeName?: string) {
    for (const sheetName of Object.keys(ThemeManager.components)) ThemeManager.component(themeName, sheetName);
  },

  extend: (...themes: (Partial<ThemeDefinition> | { colors: Partial<ThemeDefinition['colors']> })[]) =>
    merge(...themes.map(withoutCompiled)) as ThemeDefinition,

  compileTheme(theme: ThemeDefinition) {
    theme._compiler = sheetBuilder({
      $colors: theme.colors,
      $fonts: theme.fonts,
      $size: theme.fontSizes,
      $metrics: theme.metrics,
    });
  },

  compile() {
    ThemeManager.compiled = true;
    Object.values(ThemeManager.registry).forEach(ThemeManager.compileTheme);
  },

  isInheritedStyle(sheetName: string) {
    try {
      return sheetName.includes('.');
    } catch (error) {
      console.warn(`${error}${sheetName}`);
      return false;
    }
  },

  /** Parent before child, and what the theme says after what the components say. */
  inheritStyle: (theme: ThemeDefinition, sheetName: string) =>
    merge(
      ThemeManager.components[parentOf(sheetName)],
      ThemeManager.components[sheetName],
      ThemeManager.getThemeStyleDef(theme, parentOf(sheetName)),
      theme[sheetName],
    ),

  getThemeStyleDef(theme: ThemeDefinition, sheetName: string): SheetDefinition {
    const own: Plain = theme[sheetName] ?? {};
    if (!isCompiled(own)) return own;
    return Object.fromEntries(
      Object.entries(own)
        .filter(([name]) => name.startsWith('_') && name !== '_compiled')
        .map(([name, value]) => [name.slice(1), value]),
    );
  },
};
