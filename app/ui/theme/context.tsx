import hoistStatics from 'hoist-non-react-statics';
import React, { type ComponentType, createContext, useContext } from 'react';
import type { SheetName, StylesOf } from './sheetBuilder';
import { ThemeManager } from './ThemeManager';

/** Carries the current theme's name. */
export const ThemeContext = createContext<string | undefined>(undefined);
export const ThemeProvider = ThemeContext.Provider;
export const ThemeConsumer = ThemeContext.Consumer;

/** A sheet in the current theme, by the name that `defineComponent` returned: the same object on every call. */
export const useStyle = <Sheet extends SheetName>(sheetName: Sheet) =>
  ThemeManager.component(useContext(ThemeContext), sheetName) as StylesOf<Sheet>;

/** The current theme's record, for values needed outside sheets. */
export const useTheme = () => ThemeManager.get(useContext(ThemeContext));

export const withTheme = <Props extends { theme?: string }>(Wrapped: ComponentType<Props>) => {
  const WithTheme = (props: Omit<Props, 'theme'>) => <Wrapped {...(props as Props)} theme={useContext(ThemeContext)} />;
  return hoistStatics(WithTheme, Wrapped);
};

interface StyledProps {
  theme?: string;
  /** A sheet name, or a variant of the class's own sheet when it begins with a point. */
  styleName?: string;
}

/** For class components: `Component<Props, State, typeof STYLE>`, `static StyleName = STYLE` and `static contextType = ThemeContext`. */
export class Component<Props = object, State = object, Sheet extends SheetName = SheetName> extends React.Component<
  Props & StyledProps,
  State
> {
  static StyleName = '';

  get styleName(): string {
    const own = (this.constructor as typeof Component).StyleName;
    const given = this.props.styleName;
    if (!given) return own;
    return given.startsWith('.') ? own + given : given;
  }

  get theme() {
    return this.props.theme ?? (this.context as string | undefined);
  }

  get styles() {
    return ThemeManager.component(this.theme, this.styleName) as StylesOf<Sheet>;
  }
}
