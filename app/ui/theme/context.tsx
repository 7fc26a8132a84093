import hoistStatics from 'hoist-non-react-statics';
import React, { type ComponentType, createContext, useContext } from 'react';
import type { CompiledSheet } from './sheetBuilder';
import { ThemeManager } from './ThemeManager';

/** Carries the current theme's name. */
export const ThemeContext = createContext<string | undefined>(undefined);
export const ThemeProvider = ThemeContext.Provider;
export const ThemeConsumer = ThemeContext.Consumer;

/** The named sheet in the current theme: the same object on every call. `useStyle<keyof typeof sheet>(…)` types it. */
export const useStyle = <Names extends string = string>(sheetName: string) =>
  ThemeManager.component(useContext(ThemeContext), sheetName) as CompiledSheet<Names>;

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

/** For class components: `static StyleName = …; static contextType = ThemeContext`. */
export class Component<Props = object, State = object> extends React.Component<Props & StyledProps, State> {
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
    return ThemeManager.component(this.theme, this.styleName);
  }
}
