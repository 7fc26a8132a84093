import { useFirstEdit } from '../../analytics';
import { buildFullMobileNumber, type PhoneNumberChange, SHORTEST_NUMBER } from './numbers';
import { PhoneNumberInput } from './PhoneNumberInput';

interface MobileNumberInputProps {
  /** The full number, whenever it is valid. It isn't withdrawn: send it only while the field says it is valid. */
  onChangeMobileNumber: (mobileNumber: string) => void;
  onChangeMobileNumberValid: (isValid: boolean) => void;
  /** Logged once, on the first edit. */
  interactionEventName: string;
  onSubmitEditing?: () => void;
  testID?: string;
}

export const MobileNumberInput = (props: MobileNumberInputProps) => {
  const noteEdit = useFirstEdit(props.interactionEventName);
  const onChange = ({ dialCode, unmaskedPhoneNumber, isVerified }: PhoneNumberChange) => {
    noteEdit();
    const isValid = isVerified || unmaskedPhoneNumber.length >= SHORTEST_NUMBER;
    props.onChangeMobileNumberValid(isValid);
    const mobileNumber = isValid && buildFullMobileNumber(dialCode, unmaskedPhoneNumber);
    if (mobileNumber) props.onChangeMobileNumber(mobileNumber);
  };
  return <PhoneNumberInput onChangeText={onChange} onSubmitEditing={props.onSubmitEditing} testID={props.testID} />;
};
