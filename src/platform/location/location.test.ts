import { location, LOCATION_ERRORS, simulateLocation, type LocationError, type Position } from './index';

test('a watch hears where the phone is, where it goes and why it is lost', async () => {
  const reports: (Position | LocationError)[] = [];
  const report = (news: Position | LocationError) => reports.push(news);
  simulateLocation({ latitude: 59.9, longitude: 10.7 });
  const unsubscribe = location.watch({}, report, report);
  await new Promise((resolve) => setTimeout(resolve));
  simulateLocation({ latitude: 60, longitude: 10.7, accuracy: 5 });
  simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
  unsubscribe();
  simulateLocation({ latitude: 1 });
  expect(reports).toEqual([
    expect.objectContaining({ coords: expect.objectContaining({ latitude: 59.9, longitude: 10.7 }) }),
    expect.objectContaining({ coords: expect.objectContaining({ latitude: 60, accuracy: 5 }) }),
    expect.objectContaining({ code: 2, POSITION_UNAVAILABLE: 2 }),
  ]);
});
