import { useNavigationState } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../../i18n';
import { useInert, useTheme } from '../../../ui';
import { Button, ErrorBoundary, ErrorView, Space } from '../../../ui/ui';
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
    <ErrorBoundary key={route.path} name={route.name}>
      {children}
    </ErrorBoundary>
  </Coverable>
);

const TabPage = (props: FrameProps) => {
  const isShown = useNavigationState(({ routes, index }) => routes[index]?.name === props.route.name);
  return (
    <View ref={useInert(!isShown)} style={{ flex: 1 }}>
      <PageFrame {...props} />
    </View>
  );
};

/** Around every bottom tab: those that were visited stay drawn under the shown one, out of the keyboard's reach. */
export const TabFrame = (props: FrameProps) => <TabPage {...props} />;

const BrokenLayer = ({ onBack }: { onBack: () => void }) => {
  const { t } = useTranslation('components');
  return (
    <View style={{ flex: 1, paddingVertical: 48, backgroundColor: useTheme().colors.backgroundLight }}>
      <ErrorView>
        <Space height={8} />
        <Button onPress={onBack}>{t('Back')}</Button>
      </ErrorView>
    </View>
  );
};

/**
 * Around every dialog, and the app beneath them: one that can't be drawn has no button of its own to leave it with.
 * The app starts again at its tabs. A dialog that is opened again starts empty, also when the last one is still
 * closing: a typed password must not come back.
 */
const Layer = ({ children, route }: FrameProps) => {
  const isDialog = route.name !== MODAL_ROOT;
  const [restarts, setRestarts] = useState(0);
  const leave = isDialog ? navigateBack : () => setRestarts(restarts + 1);
  return (
    <DialogLayer isDialog={isDialog}>
      <ErrorBoundary errorView={<BrokenLayer onBack={leave} />} key={route.path ?? restarts} name={route.name}>
        {children}
      </ErrorBoundary>
    </DialogLayer>
  );
};

// The navigator calls it as a function, which can't remember anything.
export const DialogFrame = (props: FrameProps) => <Layer {...props} />;
