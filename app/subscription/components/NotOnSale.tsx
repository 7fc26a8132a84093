/*
 * Tells the reader, on a page of the flow, that this version of the app sells no subscriptions.
 * The call centre button goes into the page's `below` slot, so it stays put when the text scrolls.
 */
import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { CallCenterButton } from './CallCenterButton';
import { useCallStyle } from './dialogStyle';
import { FlowPage } from './FlowPage';
import { useFlowStyle } from './style';

export const NotOnSale = () => {
  const { t } = useTranslation('subs');
  return (
    <FlowPage below={<CallCenterButton />}>
      <View style={useFlowStyle().waiting}>
        <Text style={useCallStyle().body}>{t('Subscriptions are not on sale in this version of the app.')}</Text>
      </View>
    </FlowPage>
  );
};
