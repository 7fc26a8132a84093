export { MobileNumberInput } from './MobileNumberInput';
export { maskMobileNumber } from './numbers';
