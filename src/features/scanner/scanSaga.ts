import { call, put, select } from 'typed-redux-saga';
import { isSince } from '#/api/lostAnswers/entries';
import { requestAndLook } from '#/api/lostAnswers/outcome/look';
import type { ScanRecord } from '#/api/records/scan';
import { checkOnline } from '#/api/rest/checkOnline';
import { preScanMulti } from '#/api/rest/endpoints';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectId } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { sumOf } from '#/core/rewards/RewardScheme';
import type { Workflow } from '#/core/workflow/watch';
import { openUpdateStream } from '#/features/levels/levelsWorkflows';
import messages, { formatMessage } from '#/i18n/messages';
import { describeScan, startLaps } from './describeScan';
import { failScan } from './failScan';
import { followUpScan } from './followUpScan';
import { isNonPackageCode } from './isNonPackageCode';
import {
  checkDeepLinkSaga,
  householdAccountInvitingSaga,
  ownLinkIn,
  shoppingListInvitingSaga,
  unknownInvitationSaga,
} from './invitations';
import { lookIntoBag } from './lookIntoBag';
import { normalizeScanData, type ScannedPackage } from './normalizeScanData';
import { createScanError } from './packageChecks';
import { offlineRefusal, Refusal } from '#/api/rest/Refusal';
import { selectRecyclingBag, selectScanRequestStartTime } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';
import type { ScanAnswer, ScanMetrics, ScanRequest, ScanResult } from './scanRequest';

/** A code stays in view for a while; it counts once within this many milliseconds. */
const GUARD = 500;

const AMOUNTS = ['cash', 'co2', 'connected_points', 'points', 'xp', 'weight'] as const;

/** Several packages are shown as one that is worth all of them. */
function toResult(packages: ScannedPackage[], metrics: ScanMetrics): ScanResult {
  if (packages.length === 1) return Object.assign([...packages], { metrics });
  const values = packages.map(({ value }) => value);
  const total = Object.fromEntries(AMOUNTS.map((field) => [field, sumOf(values, field)]));
  return [{ ...packages[0]!, value: total as unknown as ScannedPackage['value'], sameMultiItems: packages.length }];
}

function* checkForRepeat() {
  const last = (yield* select(selectScanRequestStartTime())) ?? 0;
  const now = Date.now();
  yield* put(ScannerActions2.setScanRequestStart(now));
  // The phone's clock may have been set back.
  return now >= last && now - last < GUARD;
}

function* offerChallenge(id: string) {
  yield* put(ScannerActions2.setIsTriggerChallengeModalVisible(true));
  yield* put(ScannerActions2.setTriggerChallengeId(id));
}

function* tellLimit() {
  const message = formatMessage(messages.app.recyclingBag.scanInformationBlock.LIMIT.title);
  yield* put(AppNotificationActions.addNotification({ message, icon: 'info', type: 'error' }));
  yield* put(AppActions.setScansLimitReached(true));
}

type Outcome = {
  answer?: ScanAnswer;
  /** Go into the bag. */
  packages?: ScannedPackage[];
  /** Runs once the caller has the answer. */
  followUp?: Workflow;
};

/** What the classifier has seen has no barcode, so only the number tells. */
const isOneOf = (items: ScanRequest['items'], { code }: ScanRecord) =>
  items.some((item) => typeof item.code !== 'string' || item.code === code);

/** The records of what was scanned. When the answer got lost, they are those that are new in the bag. */
function* sendScan(request: Pick<ScanRequest, 'items'>) {
  const known = (yield* select(selectRecyclingBag())).map(({ id }) => id);
  const owner = String(yield* select(selectId()));
  const { result } = yield* requestAndLook(preScanMulti, request, function* ({ firstSentAt }) {
    const bag = yield* call(lookIntoBag);
    const isNew = ({ id, addedPerson, createdAt }: ScanRecord) =>
      addedPerson === owner && !known.includes(id) && isSince(createdAt.getTime(), firstSentAt);
    const added = bag?.filter((one) => isNew(one) && isOneOf(request.items, one));
    return added && added.length >= request.items.length && { result: added.slice(0, request.items.length) };
  });
  return result;
}

function otherUseRefusal() {
  const { title, description } = messages.app.scanner.errors.code_wrong_type;
  return new Refusal(createScanError(title, formatMessage(description, { code_type: 'QR' })));
}

function* scan(data: ScanRequest): Workflow<Outcome> {
  if (data.items.some(isNonPackageCode)) throw otherUseRefusal();
  if (!(yield* call(checkOnline))) throw offlineRefusal();

  const link = data.items[0] && ownLinkIn(data.items[0]);
  if (link) {
    const { type } = yield* call(checkDeepLinkSaga, link);
    if (type === 'shoppingList') {
      yield* shoppingListInvitingSaga(link);
      return { answer: type };
    }
    if (type === 'group') {
      yield* householdAccountInvitingSaga(link);
      return { answer: type };
    }
    if (type !== 'valid_code') {
      yield* unknownInvitationSaga();
      return { answer: 'invalid' };
    }
  }

  yield* call(openUpdateStream);
  // Before the description, which may have kept the last scan for long and this one not at all.
  if (!data.isImageRecycling && (yield* call(checkForRepeat))) return {};
  const { body, metrics } = yield* call(describeScan, data);
  const lap = startLaps();
  const records = yield* call(sendScan, body);
  const responseEnd = lap();

  const [first] = records;
  if (!first) return {};
  if (first.is_connect_to_challenge && first.action_status === 'TRIGGER_CHALLENGE') {
    return { answer: 'trigger', followUp: offerChallenge(first.challenge_id!) };
  }

  const packages = records.map((record) => normalizeScanData({ ...body, ...(record as ScanRecord) }));
  if (packages[0]!.overLimitMonthLimit) yield* call(tellLimit);
  yield* put(UserActions.setScanCounter());
  return {
    answer: toResult(packages, { ...metrics, responseEnd }),
    packages,
    followUp: followUpScan(packages, data.code_type),
  };
}

/** Turns what the camera has seen into packages in the bag. */
export function* scanSaga({
  data,
  resolve = () => {},
  reject,
}: Pick<ReturnType<typeof ScannerActions2.scan>, 'data' | 'resolve' | 'reject'>) {
  let outcome: Outcome;
  try {
    outcome = yield* call(scan, data);
  } catch (err) {
    yield* call(failScan, err, data, reject);
    return;
  }
  yield* put(ScannerActions2.scanSuccess(outcome.packages));
  resolve(outcome.answer);
  if (outcome.followUp) yield* outcome.followUp;
}
