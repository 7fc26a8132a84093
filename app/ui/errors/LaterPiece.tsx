import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { laterPiece } from '../../core';
import { useTranslation } from '../../i18n';
import { Button } from '../controls/Button';
import { Loading } from '../controls/Loading';
import { Space } from '../controls/Space';
import { useTheme } from '../theme/context';
import { ErrorView } from './ErrorView';

/** The error view for a script that didn't load. */
export const PieceFailed = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('components');
  return (
    <ErrorView>
      <Space height={8} />
      <Button onPress={onRetry} style={{ paddingHorizontal: 8, minWidth: 320 }}>
        {t('Please try again')}
      </Button>
    </ErrorView>
  );
};

/** Stands where a view of the later piece is wanted before that is there, and asks for it. */
export const AwaitLaterPiece = ({ children }: { children?: ReactNode }) => {
  const { status, ask } = laterPiece.useValue();
  const { colors } = useTheme();
  useEffect(() => void ask(), [ask]);
  return (
    <View style={{ flex: 1, backgroundColor: colors.backgroundLight }}>
      {children}
      <View style={{ flex: 1 }}>{status === 'failed' ? <PieceFailed onRetry={ask} /> : <Loading />}</View>
    </View>
  );
};
