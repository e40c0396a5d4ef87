import { fireEvent, render, screen } from '@testing-library/react-native';
import { RowSelector } from './RowSelector';
import { Selector } from './Selector';
import type { SelectorProps } from './useSelection';

const data = ['Glass', 'Paper', 'Metal'].map((label, value) => ({ value, label, defaultChecked: label === 'Paper' }));
const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const chosen = () => screen.getAllByRole('radio', { checked: true }).map((option) => option.props.accessibilityLabel);

const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

test.each([
  ['tiles', Selector<number>],
  ['rows', RowSelector<number>],
])('several %s can be chosen, and given up again', (_shape, Component) => {
  render(<Component data={data} type="multiselect" onChange={onChange} />);
  expect(onChange).not.toHaveBeenCalled();
  ['Metal', 'Glass', 'Paper'].forEach(press);
  expect(onChange.mock.calls).toEqual([[[1, 2]], [[1, 2, 0]], [[2, 0]]]);
  expect(screen.getByRole('checkbox', { name: 'Glass' })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: 'Paper' })).not.toBeChecked();
});

test('a single choice stays one, and another list begins with its own defaults', () => {
  const selector = (props: Partial<SelectorProps<number>>) => (
    <Selector data={data} type="select" onChange={onChange} {...props} />
  );
  const { rerender } = render(selector({}));
  press('Metal');
  press('Metal');
  expect(onChange.mock.calls).toEqual([[2], [2]]);
  expect(chosen()).toEqual(['Metal']);
  rerender(selector({ data: [...data] }));
  expect(chosen()).toEqual(['Paper']);
});
