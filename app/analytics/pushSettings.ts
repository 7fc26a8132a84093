import { deployment } from '../../deployments';

export interface PushTopic {
  /** The topic's tag at the push service. */
  id: string;
  name: string;
  /** Whether a reader who hasn't chosen follows the topic. */
  autoOptIn: boolean;
  position?: number;
  hidden?: boolean;
  /** An entry may be a heading of the alerts screen instead. */
  type?: 'header';
  title?: string;
}

/** The configuration's `pushNotifications`. */
export interface PushSettings {
  pushwooshProjectNumber: string;
  pushwooshAppId: string;
  devProjectNumber: string;
  devAppId: string;
  subscriptions: PushTopic[];
}

const { projectNumber, appId, devProjectNumber, devAppId } = deployment.push;

export const pushSettings: PushSettings = {
  pushwooshProjectNumber: projectNumber,
  pushwooshAppId: appId,
  devProjectNumber,
  devAppId,
  subscriptions: [
    { id: 'topic_zentora_all_users', name: 'AllUsers', autoOptIn: true, position: 11, hidden: true },
    { id: 'topic_dev_test', name: 'Dev Test', autoOptIn: false, position: 11, hidden: true },
    { id: 'topic_zentora_breaking_news', name: 'Breaking News', autoOptIn: true, position: 1, hidden: false },
    { id: 'topic_zentora_sport', name: 'Sport', autoOptIn: true, position: 2, hidden: false },
    { id: 'topic_zentora_business', name: 'Business', autoOptIn: true, position: 3, hidden: false },
    { id: 'topic_zentora_entertainment', name: 'Lifestyle', autoOptIn: false, position: 4, hidden: false },
    { id: 'topic_zentora_lottery', name: 'Lottery', autoOptIn: true, position: 7, hidden: false },
    { id: 'topic_zentora_weather', name: 'Weather', autoOptIn: true, position: 8, hidden: false },
  ],
};
