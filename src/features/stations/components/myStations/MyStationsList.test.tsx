import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Station } from '#/api/records/station';
import { STATION_STATUSES } from '#/core/constants';
import { MyStationsList } from './MyStationsList';

const { APPROVED, PENDING, PENDING_CUSTOMER } = STATION_STATUSES;

test('a screen reader tells stations of one name apart, and which of them needs a new photo', () => {
  const onStationPress = jest.fn();
  const stations = [APPROVED, PENDING, PENDING_CUSTOMER].map(
    (status, index) => ({ id: status, name: 'Station of Jan', address: `Street ${index + 1}`, status }) as Station,
  );
  render(
    <MyStationsList
      stations={stations}
      isLoading={false}
      isExpanded
      showPlusButton={false}
      onPlusButtonPress={jest.fn()}
      onStationPress={onStationPress}
    />,
  );
  fireEvent.press(screen.getByLabelText('Station of Jan, Street 3, Recycling location image rejected'));
  expect(onStationPress).toHaveBeenCalledWith(stations[2]);
  expect(screen.getByLabelText('Station of Jan, Street 1')).toBeTruthy();
});
