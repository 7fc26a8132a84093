import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { OrvoModal } from '../modal/OrvoModal';
import { Rows, type RowsProps, type TreeItem } from './rows';
import { useTreeStyle } from './style';

interface ModalProps<Item> extends RowsProps<Item> {
  /** Above the rows, and scrolls with them. */
  renderHeader?: () => ReactNode;
  smallCloseButton?: boolean;
  analyticsCloseEvent?: string;
  analyticsCloseParams?: AnalyticsParameters;
}

/** A dialog with a tree of names. What a press on one does, closing included, is up to the caller. */
export const MultiLevelDropDownModal = <Item extends TreeItem>(props: ModalProps<Item>) => {
  const { renderHeader, smallCloseButton = true, analyticsCloseEvent, analyticsCloseParams, ...rows } = props;
  const styles = useTreeStyle();
  return (
    <OrvoModal
      analyticsCloseEvent={analyticsCloseEvent}
      analyticsParams={analyticsCloseParams}
      isSmallCloseButton={smallCloseButton}
    >
      <ScrollView style={styles.container}>
        {renderHeader?.()}
        <View style={styles.content}>
          <Rows {...rows} level={1} />
        </View>
      </ScrollView>
    </OrvoModal>
  );
};
