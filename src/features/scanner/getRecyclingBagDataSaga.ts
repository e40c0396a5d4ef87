import { delay, put, select } from 'typed-redux-saga';
import { grpcGamificationStreamClient } from '#/api/grpc/clients';
import {
  selectRecycleReceiptBagData,
  selectRecycleReceiptChallengesData,
  selectRecycleReceiptTreasuresData,
} from '#/features/levels/levelsSelectors';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { selectReceiptLoadingState } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';

const LONGEST_WAIT = 10000;
const STEP = 100;
const COMPLETE = 99;

/** Waits for the receipt, as long as the update stream can still bring it. What isn't there in the end is null. */
export function* getRecyclingBagDataSaga() {
  const start = (yield* select(selectReceiptLoadingState())) ?? 0;
  for (let elapsed = 0; ; elapsed += STEP) {
    const bagData = yield* select(selectRecycleReceiptBagData());
    const treasuresData = yield* select(selectRecycleReceiptTreasuresData());
    const challengesData = yield* select(selectRecycleReceiptChallengesData());
    const isComplete = bagData && treasuresData && challengesData;
    if (isComplete) yield* put(StationActions.setReceiptDataLoading(COMPLETE));
    const isInVain = elapsed >= LONGEST_WAIT;
    // The connection may have died without a word.
    if (isInVain && !isComplete) yield* put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
    const isOver = isComplete || isInVain || !grpcGamificationStreamClient.hasStream();
    if (isOver) return { bagData, treasuresData, challengesData };

    yield* delay(STEP);
    yield* put(StationActions.setReceiptDataLoading(start + (elapsed / LONGEST_WAIT) * (100 - start)));
  }
}
