// biome-ignore-all lint/suspicious/noArrayIndexKey: two items may have the same value, and no item has a state that could be mixed up.
import { type CSSProperties, type Ref, useEffect, useId, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickerProps, PickerValue } from './types';

/** While nothing is chosen nothing is ticked. */
export const alwaysShowsAnItem: boolean = false;

const BLUE = '#21418d';
/**
 * In pixels. The pill, the list's greatest height (6.5 rows, 286) and the first scroll are all
 * reckoned from it.
 */
const ROW = 44;
/**
 * The signs are escaped because this is an address: a bare # before the colour would start a
 * fragment and cut the drawing short.
 */
const CHEVRON = `url("data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='14' height='8' fill='none' stroke='%23212121' stroke-width='1.5'%3E%3Cpath d='m1 1 6 6 6-6'/%3E%3C/svg%3E")`;

const styles = {
  pill: {
    appearance: 'none',
    height: ROW,
    padding: '0 40px 0 16px',
    border: '1px solid #212121',
    borderRadius: ROW / 2,
    background: `#fff ${CHEVRON} no-repeat right 16px center`,
    outlineColor: BLUE,
    textOverflow: 'ellipsis',
  },
  // Half a row tells that there are more.
  list: { maxHeight: 6.5 * ROW, overflowY: 'auto', position: 'relative' },
  row: {
    display: 'flex',
    alignItems: 'center',
    gap: 12,
    minHeight: ROW,
    padding: '0 min(32px, 10%)',
    cursor: 'pointer',
  },
  mark: { flex: 'none', width: 20, height: 20, margin: 0, accentColor: BLUE, outlineColor: BLUE },
} satisfies Record<string, CSSProperties>;

interface ChoiceProps extends Pick<PickerProps<PickerValue>, 'accessibilityLabel' | 'onBlur' | 'ref'> {
  labels: string[];
  /** -1 while nothing is chosen. */
  chosen: number;
  /**
   * Takes a place in the list and not a value, since two items may share a value, and an option
   * hands back text where the item may hold a number.
   */
  choose: (index: number) => void;
  letters: CSSProperties;
}

/**
 * Each option's value is its place in the list. The browser gives it back as text, so "2" becomes
 * 2 before it is handed on.
 */
const DropDown = ({ labels, chosen, choose, letters, accessibilityLabel, onBlur, ref }: ChoiceProps) => (
  <select
    aria-label={accessibilityLabel}
    onBlur={onBlur}
    onChange={({ target }) => choose(Number(target.value))}
    ref={ref as Ref<HTMLSelectElement>}
    style={{ ...styles.pill, ...letters }}
    value={chosen}
  >
    {/* Without it the browser shows the first item as chosen, and choosing that one is no change. */}
    {chosen < 0 && <option hidden value={-1} />}
    {labels.map((label, index) => (
      <option key={index} value={index}>
        {label}
      </option>
    ))}
  </select>
);

/**
 * Radio buttons, so the browser moves the choice with the arrow keys. Each has its own blur, so
 * onBlur is also called when the focus goes from one row to another.
 */
const List = ({ labels, chosen, choose, letters, accessibilityLabel, onBlur, ref }: ChoiceProps) => {
  // Radio buttons of one name switch each other off; a name for each list keeps two lists on a
  // page apart.
  const name = useId();
  const list = useRef<HTMLDivElement>(null);
  // The caller's ref gets this object and no element. The focus goes to the first row, whichever
  // is chosen, and the choice stays as it is.
  useImperativeHandle(ref, () => ({ focus: () => list.current?.querySelector('input')?.focus() }), []);
  // Runs once, so later choices don't make the list jump. offsetTop counts from the list because
  // that has a position of its own: with rows of 44, the one at index 10 lies at 440, and
  // scrolling to 308 leaves three rows above it. A negative result stops at the top.
  useEffect(() => {
    const row = list.current?.querySelector(':checked')?.parentElement;
    if (row) list.current?.scrollTo({ top: row.offsetTop - 3 * ROW });
  }, []);
  return (
    <div aria-label={accessibilityLabel} ref={list} role="radiogroup" style={{ ...styles.list, ...letters }}>
      {labels.map((label, index) => (
        <label key={index} style={styles.row}>
          <input
            checked={index === chosen}
            name={name}
            onBlur={onBlur}
            onChange={() => choose(index)}
            style={styles.mark}
            type="radio"
          />
          {label}
        </label>
      ))}
    </div>
  );
};

/** One choice from a list, with the browser's own controls. */
export const Picker = <Value extends PickerValue>(props: PickerProps<Value>) => {
  const { items, selectedValue, onValueChange, isUnfolded, itemStyle, style, testID, ...rest } = props;
  const { color, fontFamily = 'proximanova', fontSize = 14 } = StyleSheet.flatten(itemStyle) ?? {};
  // The first item with the selected value is the chosen one. With the values a, b, a, picking the
  // last reports a and 2, and when a comes back as selectedValue, index 0 is ticked.
  const Choice = isUnfolded ? List : DropDown;
  return (
    <View style={style} testID={testID}>
      <Choice
        {...rest}
        choose={(index) => items[index] && onValueChange?.(items[index].value, index)}
        chosen={items.findIndex(({ value }) => value === selectedValue)}
        labels={items.map(({ label }) => label)}
        letters={{ color: color as string | undefined, fontFamily, fontSize }}
      />
    </View>
  );
};

export type { PickerProps, PickerValue } from './types';
