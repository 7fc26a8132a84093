import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../../i18n';
import { useTheme } from '../../../ui';
import { Button, ErrorBoundary, ErrorView } from '../../../ui/ui';
import { MODAL_ROOT, navigateBack } from '../../service';
import { Coverable } from './Coverable';
import { DialogLayer } from './DialogLayer';

interface FrameProps {
  children: ReactElement;
  route: { name: string; path?: string };
}

/** Around every full screen: one that can't be drawn says so, and its header still leads back. */
export const PageFrame = ({ children, route }: FrameProps) => (
  <Coverable>
    <ErrorBoundary name={route.name}>{children}</ErrorBoundary>
  </Coverable>
);

const BrokenDialog = () => {
  const { t } = useTranslation('components');
  return (
    <View style={{ flex: 1, paddingVertical: 48, backgroundColor: useTheme().colors.backgroundLight }}>
      <ErrorView>
        <Button onPress={navigateBack}>{t('Back')}</Button>
      </ErrorView>
    </View>
  );
};

/**
 * Around every dialog: one that can't be drawn has no button of its own to close it with. A dialog that is opened
 * again starts empty, also when the last one is still closing: a typed password must not come back.
 */
export const DialogFrame = ({ children, route }: FrameProps) => (
  <DialogLayer isDialog={route.name !== MODAL_ROOT}>
    <ErrorBoundary errorView={<BrokenDialog />} key={route.path} name={route.name}>
      {children}
    </ErrorBoundary>
  </DialogLayer>
);
