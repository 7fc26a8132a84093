import { useNavigation } from '@react-navigation/native';
import { navigateBack } from '../../navigation';

/** Closes the dialog and then goes on. A second press, while the dialog leaves, does neither. */
export const useLeave = () => {
  const navigation = useNavigation();
  return (goOn?: () => void) => {
    if (!navigation.isFocused()) return;
    navigateBack();
    goOn?.();
  };
};
