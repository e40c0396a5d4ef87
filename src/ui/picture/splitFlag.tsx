import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { RegionFlag } from './RegionFlag';

const FLAG = /^([\u{1F1E6}-\u{1F1FF}]{2})\s*(.*)/u;

const letterOf = (sign: string) => String.fromCodePoint(sign.codePointAt(0)! - 0x1f1e6 + 'A'.charCodeAt(0));

/** Draws the flag at the beginning of an option's label: Windows has none among its letters. */
export function splitFlag(text: string): { label: string; icon?: ReactElement } {
  const [, flag, label = text] = FLAG.exec(text) ?? [];
  return {
    label,
    icon: flag ? <RegionFlag code={Array.from(flag, letterOf).join('')} style={styles.flag} /> : undefined,
  };
}

const styles = StyleSheet.create({ flag: { width: 24, height: 16, marginRight: 8 } });
