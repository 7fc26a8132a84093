/*
 * Gives the analytics settings as one typed constant. The base address of the collector comes from
 * the deployment, while the other values are written here and are the same for every deployment.
 */
import { deployment } from '../../deployments';

/** The configuration's `analyticsParams`: what every record carries, and where batches of records go. */
export interface AnalyticsSettings {
  appName: string;
  appNameDev: string;
  platform: string;
  deviceAndroid: string;
  deviceIOS: string;
  schemaVersion: string;
  serviceBaseUrl: string;
  serviceEndpoint: string;
  batchInterval: number;
  batchSize: number;
}

export const analyticsSettings: AnalyticsSettings = {
  appName: 'Zentora',
  appNameDev: 'Zentora Dev',
  platform: 'app',
  deviceAndroid: 'Android',
  deviceIOS: 'iOS',
  schemaVersion: 'v1',
  serviceBaseUrl: deployment.eventCollector,
  serviceEndpoint: 'v1/batch',
  batchInterval: 30,
  batchSize: 100,
};
