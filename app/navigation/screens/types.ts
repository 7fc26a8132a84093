import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions, StackNavigationProp } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { redactError } from '../../core';

export interface ScreenProps {
  route: RouteProp<ParamListBase>;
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
  options?: ScreenOptions | ((props: ScreenProps) => ScreenOptions);
}

/** A screen's own options. Parameters of the wrong shape cost it these, not the whole app. */
export const optionsOf = ({ name, options }: Screen, props: ScreenProps): ScreenOptions => {
  try {
    return (typeof options === 'function' ? options(props) : options) ?? {};
  } catch (error) {
    console.error(`The options of ${name} can not be read`, redactError(error));
    return {};
  }
};
