import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { colors } from '../theme/theme';
import { Panel } from './Panel';

const EMPTY = 'No data to display yet';

test('numbers are shortened, texts and drawn cells are not', () => {
  const tableData = [
    { material: <Text>Plastic</Text>, month: 1500, average: 950 },
    { material: 'Paper', month: 0, average: null },
    { material: 'Glass', month: 'soon', average: 1060 },
  ];
  render(<Panel tableData={tableData} normalizeWeight />);
  const texts = ['Plastic', '1.5Kg', '950g', 'Paper', '-', '-', 'Glass', 'soon', '1.1Kg'];
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
  expect(screen.getByText('950g')).toHaveStyle({ color: colors.TEXT_GREY_LIGHT });
  expect(screen.getAllByText('-')[1]).toHaveStyle({ color: colors.TEXT_BLACK });
});

test('a quantity goes before a weight', () => {
  render(<Panel tableData={[{ value: 2_000_000 }]} normalizeWeight normalizeQuantity />);
  expect(screen.getByText('2M')).toBeVisible();
});

test('a panel says so when there is nothing to show', () => {
  const { rerender } = render(<Panel tableHeaders={['Brand']} tableData={[]} />);
  expect(screen.getByText(EMPTY)).toBeVisible();
  expect(screen.queryByText('Brand')).toBeNull();

  rerender(
    <Panel tableHeaders={['Brand']} tableData={[]}>
      <Text>Chart</Text>
    </Panel>,
  );
  expect(screen.queryByText(EMPTY)).toBeNull();
  expect(screen.getByText('Brand')).toBeVisible();
});
