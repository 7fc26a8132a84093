/*
 * Shows one message with a single button in a modal, built entirely from its route params; the
 * message and button label fall back to translated defaults. The mount effect dispatches openModal
 * and its cleanup dispatches closeModalSuccess, so the navigation state learns of the unmount
 * however it came about.
 */
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { closeModal, closeModalSuccess, openModal, type RouteActions, type ScreenProps } from '../../navigation';
import { OrvoModal } from '../../ui/ui';
import { Notice } from '../components/Notice';

export const SubscribeUserMessageModal = ({ route }: ScreenProps<typeof RouteActions.SubscribeUserMessageDialog>) => {
  const { message, modalTitle, buttonText, onButtonPress, analyticsCloseEvent, analyticsButtonEvent } = route.params;
  const { t } = useTranslation('subs');
  const dispatch = useDispatch();
  // `closeModal` closes only a dialog that has declared itself open.
  useEffect(() => {
    dispatch(openModal());
    return () => void dispatch(closeModalSuccess());
  }, [dispatch]);
  const onPress = () => {
    // The close is dispatched before the caller's handler runs, so anything the handler opens
    // comes after it. Without a handler the button only closes.
    dispatch(closeModal());
    onButtonPress?.();
  };
  return (
    <OrvoModal analyticsCloseEvent={analyticsCloseEvent} headerMarginTop={8}>
      <ScrollView>
        <Notice
          action={{ analyticsName: analyticsButtonEvent, children: buttonText ?? t('Continue'), onPress }}
          text={message ?? t('We have encountered an unexpected error. Please try again.')}
          title={modalTitle}
        />
      </ScrollView>
    </OrvoModal>
  );
};
