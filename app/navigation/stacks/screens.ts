import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import { type ComponentType, createContext } from 'react';
import { redactError } from '../../core';
import type { ParamsOf } from '../types';

/** What a screen and its `navigationOptions` get, by the action that opens it: `ScreenProps<typeof RouteActions.Article>`. */
export interface ScreenProps<Creator = unknown> {
  route: Omit<RouteProp<ParamListBase>, 'params'> &
    (unknown extends Creator ? { params?: object } : { params: ParamsOf<Creator> });
  navigation: StackNavigationProp<ParamListBase>;
}

/** The library's options, and the screen view that is sent when the screen comes to the front. */
export interface ScreenOptions extends StackNavigationOptions {
  analyticsName?: string;
  analyticsParams?: Record<string, unknown>;
}

export interface Screen {
  /** One of `RouteNames`. */
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: each screen reads parameters of its own.
  component: ComponentType<any>;
  /** Header and the like, on top of what every screen of the stack has. */
  // biome-ignore lint/suspicious/noExplicitAny: each screen reads parameters of its own.
  options?: ScreenOptions | ((props: ScreenProps & { route: any }) => ScreenOptions);
}

export interface Page extends Screen {
  /** Opened from a dialog it stands over that dialog, which keeps what was typed in it. */
  opensOverDialogs?: boolean;
}

export interface Dialog extends Screen {
  /** It is about the account of whoever opened it. */
  closesWithReader?: boolean;
}

export interface Tab extends Screen {
  /** Drawn in place of the bar's own icon. */
  icon?: ComponentType<{ color: string; size: number }>;
}

/** Everything that can be opened. The start knows the features and hands it to the navigator. */
export interface Screens {
  tabs: Tab[];
  pages: Page[];
  dialogs: Dialog[];
  /** Stands in place of all others while the installed version is too old. */
  forceUpdate: ComponentType;
}

export const ScreensContext = createContext<Screens>({ tabs: [], pages: [], dialogs: [], forceUpdate: () => null });

/** A screen's own options. Parameters of the wrong shape cost it these, not the whole app. */
export const optionsOf = ({ name, options }: Screen, props: ScreenProps): ScreenOptions => {
  try {
    return (typeof options === 'function' ? options(props) : options) ?? {};
  } catch (error) {
    console.error(`The options of ${name} can not be read`, redactError(error));
    return {};
  }
};
