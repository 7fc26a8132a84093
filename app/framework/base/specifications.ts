/** A test of a value that can be combined with others. A plain boolean counts as itself, whatever the value. */
export interface Specification<Value> {
  isSatisfiedBy: (value: Value) => boolean;
  and: (other: Operand<Value>) => Specification<Value>;
  or: (other: Operand<Value>) => Specification<Value>;
  not: () => Specification<Value>;
}
type Operand<Value> = Pick<Specification<Value>, 'isSatisfiedBy'> | boolean;

const holds = <Value>(operand: Operand<Value>, value: Value) =>
  typeof operand === 'boolean' ? operand : operand.isSatisfiedBy(value);

export const specification = <Value>(isSatisfiedBy: (value: Value) => boolean): Specification<Value> => ({
  isSatisfiedBy,
  and: (other) => specification((value) => isSatisfiedBy(value) && holds(other, value)),
  or: (other) => specification((value) => isSatisfiedBy(value) || holds(other, value)),
  not: () => specification((value) => !isSatisfiedBy(value)),
});

export type Maybe<Value> = Value | null | undefined;

/** A test that no absent value satisfies. So every absent value satisfies its `not`. */
export const present = <Value>(test: (value: Value) => boolean) =>
  specification((value: Maybe<Value>) => value !== undefined && value !== null && test(value));

const emptyText = () => present<string>((text) => typeof text === 'string' && text.trim().length === 0);

export const StringSpecifications = {
  empty: emptyText,
  notEmpty: () => emptyText().not(),
  maxLength: (most: number) => present<string>((text) => text.length <= most),
  minLength: (least: number) => present<string>((text) => text.length >= least),
  exactLength: (length: number) => present<string>((text) => text.length === length),
};

const zero = () => present<number>((number) => number === 0);

export const NumberSpecifications = {
  zero,
  notZero: () => zero().not(),
  positive: () => present<number>((number) => number > 0),
  negative: () => present<number>((number) => number < 0),
};

const emptyList = () => present<readonly unknown[]>((list) => Array.isArray(list) && list.length === 0);

export const ArraySpecifications = { empty: emptyList, notEmpty: () => emptyList().not() };

export interface Validator<Value> {
  isValid: (value: Value) => boolean;
  /** Throws the feature's `OrvoError` for a value that isn't valid. */
  validate: (value: Value) => void;
}

export const validator = <Value>(
  { isSatisfiedBy }: Specification<Value>,
  errorOf: (value: Value) => Error,
): Validator<Value> => ({
  isValid: isSatisfiedBy,
  validate: (value) => {
    if (!isSatisfiedBy(value)) throw errorOf(value);
  },
});
