import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { SelectBank } from './SelectBank';

const BANKS = ['Nordea', 'Swedbank', 'Danske Bank', 'Other'];
const { Navigator, Screen } = createStackNavigator();

test.each([
  ['BANK', ['Swedbank', 'Danske Bank']],
  [' nordea ', ['Nordea']],
  ['Zopa', ['Other']],
])('a search for “%s” finds %s', (typed, found) => {
  const options = BANKS.map((label) => ({ label, value: label }));
  renderIn(
    makeStore(),
    <NavigationContainer>
      <Navigator>
        <Screen name="Banks">{() => <SelectBank options={options} onChange={jest.fn()} />}</Screen>
      </Navigator>
    </NavigationContainer>,
  );
  fireEvent.changeText(screen.getByLabelText('Bank'), typed);
  expect(BANKS.filter((label) => screen.queryByText(label))).toEqual(found);
});
