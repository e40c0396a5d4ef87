import { useState } from 'react';
import type { PictureSource } from '../picture/Illustration';

export type Option<Value> = {
  /** Identifies the option. */
  value: Value;
  label?: string;
  icon?: PictureSource;
  /** Whether the option starts selected. */
  defaultChecked?: unknown;
};

export type SelectorProps<Value> = {
  /** Another list begins anew, with its own defaults. */
  data: readonly Option<Value>[];
  type?: 'select' | 'multiselect';
  /** Told after each press: the value or, in a multiple choice, all selected values. */
  onChange?: (value: Value | Value[] | null) => void;
};

const defaultsOf = <Value>(data: readonly Option<Value>[]) =>
  data.filter(({ defaultChecked }) => defaultChecked).map(({ value }) => value);

/** The selection that both selectors keep. */
export function useSelection<Value>({ data, type, onChange }: SelectorProps<Value>) {
  const [selection, setSelection] = useState(() => defaultsOf(data));
  const [shownData, setShownData] = useState(data);
  if (data !== shownData) {
    setShownData(data);
    setSelection(defaultsOf(data));
  }

  function press(value: Value) {
    if (type === 'select') {
      setSelection([value]);
      onChange?.(value);
    } else if (type === 'multiselect') {
      const others = selection.filter((selected) => selected !== value);
      const next = others.length < selection.length ? others : [...selection, value];
      setSelection(next);
      onChange?.(next);
    } else onChange?.(null);
  }

  const isSingle = type === 'select';
  /** What makes an area press an option, and tells a screen reader of its state. */
  const optionProps = ({ value, label }: Option<Value>) => ({
    role: isSingle ? ('radio' as const) : ('checkbox' as const),
    accessibilityLabel: label,
    'aria-checked': selection.includes(value),
    onPress: () => press(value),
  });

  return {
    isSelected: (value: Value) => selection.includes(value),
    role: isSingle ? ('radiogroup' as const) : ('group' as const),
    optionProps,
  };
}
