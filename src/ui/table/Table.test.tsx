import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getCellColumnGapStyles } from './cellStyles';
import type { Column } from './Column';
import { Table, type TableProps } from './Table';

const columns: Column[] = [
  { key: 'target', name: 'Account' },
  { key: 'amount', name: 'Amount', footerRowCellComponent: ({ children }) => <Text>={children}</Text> },
];
const data = [{ target: 'A', amount: 1 }, { target: 'B' }];
const SeparatorRowComponent = () => <Text>--</Text>;

const texts = (props: TableProps) => {
  render(<Table {...{ columns, data, SeparatorRowComponent }} {...props} />);
  return screen
    .getAllByText(/./)
    .map(({ props: { children } }) => [children].flat().join(''))
    .join(' ');
};

test.each<[TableProps, string]>([
  [{}, 'Account Amount -- A 1 -- B'],
  [{ separatorRowEnabled: false, footerRowEnabled: true }, 'Account Amount -- A 1 B -- ='],
  [{ headerRowEnabled: false, footerRowEnabled: true, footerData: { target: 'Sum', amount: 3 } }, 'A 1 -- B -- Sum =3'],
  [{ data: undefined }, 'Account Amount --'],
  [{ data: data.slice(0, 1), headerRowEnabled: false }, 'A 1'],
])('%o draws "%s"', (props, expected) => expect(texts(props)).toBe(expected));

test('the last column has no gap after it', () => {
  const gaps = columns.map((_column, index) => getCellColumnGapStyles({ columnsGap: 16, columns, index }));
  expect(gaps).toEqual([{ marginRight: 16 }, {}]);
});
