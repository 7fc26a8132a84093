import type { Ref } from 'react';
import type { ColorValue, TextStyle } from 'react-native';

export interface Recommendation {
  title: string;
  url: string;
  picture: string;
  /** The story's section, or who paid for it. */
  source: string;
  isPaid: boolean;
}

export interface RecommendationsPage {
  items: Recommendation[];
  hasMore: boolean;
}

export interface WidgetRequest {
  /** Of the article that the widget stands under. */
  url: string;
  widgetId: string;
  installationKey: string;
  userId: string;
}

export interface WidgetHandle {
  /** With the extra height, which is all of it before the content has been measured. */
  readonly height: number;
  loadMore: () => void;
}

export interface WidgetProps extends WidgetRequest {
  /** One of our own stories was pressed. Paid ones open outside the app. */
  onOrganicClick: (url: string) => void;
  loaderColor: ColorValue;
  /** Room below the content, where the loader turns. */
  extraHeight: number;
  fonts: Record<'regular' | 'bold', TextStyle>;
  texts: Record<'heading' | 'paid', string>;
  ref?: Ref<WidgetHandle>;
}
