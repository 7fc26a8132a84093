import { yupResolver } from '@hookform/resolvers/yup';
import type { ReactNode } from 'react';
import {
  type FieldErrors,
  type FieldValues,
  FormProvider,
  type Mode,
  useForm,
  useFormContext,
  useFormState,
} from 'react-hook-form';
import type { AnyObjectSchema } from 'yup';
import { Button, type ButtonProps } from './Button';

interface FormProps {
  validationSchema?: AnyObjectSchema;
  /** When a field is checked before the first submit. */
  validationMode?: Mode;
  defaultValues?: FieldValues;
  children?: ReactNode;
}

/** Holds the values of the fields inside it, by their names. A field that isn't drawn has no value. */
export const Form = ({ validationSchema, validationMode, defaultValues, children }: FormProps) => {
  const form = useForm({
    defaultValues,
    mode: validationMode,
    resolver: validationSchema && yupResolver(validationSchema),
    shouldUnregister: true,
  });
  return <FormProvider {...form}>{children}</FormProvider>;
};

interface FormButtonProps<Values extends FieldValues> extends ButtonProps {
  onSubmit?: (values: Values) => void;
  onError?: (errors: FieldErrors<Values>) => void;
  disabledUntilDirty?: boolean;
}

/** Checks the form around it, and hands on either its values or what is wrong with them. */
export const FormButton = <Values extends FieldValues>(props: FormButtonProps<Values>) => {
  const { onSubmit, onError, disabledUntilDirty, ...rest } = props;
  const { handleSubmit } = useFormContext<Values>();
  const { isDirty } = useFormState();
  const submit = () =>
    handleSubmit(
      (values) => onSubmit?.(values),
      (errors) => onError?.(errors),
    )();
  return <Button disabled={disabledUntilDirty && !isDirty} onPress={onSubmit && submit} {...rest} />;
};
