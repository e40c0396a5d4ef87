import { fromBinary, toBinary } from '@bufbuild/protobuf';
import { ScalarType, type FieldInfo, type IMessageType } from '@protobuf-ts/runtime';
import { GamificationService as SandboxService } from '#sandbox/proto/tobrin/gamification/v1/service_pb';
import { ExtraCtaButton, Meta } from '../proto/tobrin/gamification/v1/common';
import { LevelPayload } from '../proto/tobrin/gamification/v1/level';
import {
  MissionHistoryTreasureReward,
  MissionPayload,
  MissionPayloadReward,
} from '../proto/tobrin/gamification/v1/mission';
import { GamificationService, GamificationStreamReply, MetaPagination } from '../proto/tobrin/gamification/v1/service';
import { UserStreak } from '../proto/tobrin/gamification/v1/streak';
import { TreasureHistory, TreasureStreakPayload } from '../proto/tobrin/gamification/v1/treasure';

let count = 0;

function valueFor(field: FieldInfo): unknown {
  if (field.kind === 'message') return filled(field.T() as IMessageType<object>);
  if (field.kind === 'enum') return 1;
  if (field.kind !== 'scalar') throw new Error(`No value for a ${field.kind}`);
  if (field.T === ScalarType.STRING) return `text ${count++}`;
  if (field.T === ScalarType.BYTES) return new Uint8Array([count++]);
  return field.T === ScalarType.BOOL ? true : ++count;
}

/** A message with a value of its own in every field, and with the wanted member of a oneof group. */
function filled(type: IMessageType<object>, member?: string): object {
  const groups = type.fields.filter(({ oneof }) => oneof);
  const chosen = groups.find(({ localName }) => localName === member) ?? groups[count++ % groups.length];
  const entries = type.fields
    .filter((field) => !field.oneof || field === chosen)
    .map((field) => {
      const value = field.repeat ? [valueFor(field), valueFor(field)] : valueFor(field);
      const { localName } = field;
      return field.oneof ? [field.oneof, { oneofKind: localName, [localName]: value }] : [localName, value];
    });
  return type.create(Object.fromEntries(entries) as object);
}

const { methods } = GamificationService;
const updates = GamificationStreamReply.fields.filter(({ oneof }) => oneof).map(({ localName }) => localName);

test.each([
  ...methods.flatMap(({ name }, at) => [
    [`request of ${name}`, at, 'I', undefined] as const,
    [`reply of ${name}`, at, 'O', undefined] as const,
  ]),
  ...updates.map((member) => [`${member} of the update stream`, 6, 'O', member] as const),
])('the sandbox reads and writes the %s as the app does', (_name, at, direction, member) => {
  const type = methods[at]![direction] as IMessageType<object>;
  const schema = SandboxService.methods[at]![direction === 'I' ? 'input' : 'output'];
  const message = filled(type, member);
  const read = fromBinary(schema, type.toBinary(message), { readUnknownFields: false });
  expect(type.fromBinary(toBinary(schema, read))).toEqual(message);
});

/** Bytes that the service in use sends; a changed number would lose their fields without any error. */
test.each<[string, IMessageType<object>, object, string]>([
  ['a reward that expires', MissionPayloadReward, { cashFloat: 0.5 }, '350000003f'],
  ['a reward that does not', MissionHistoryTreasureReward, { cashFloat: 0.5 }, '2d0000003f'],
  ['a set record of defaults', MissionPayload, { reward: {} }, '2200'],
  ['a gap in the numbers', TreasureStreakPayload, { streakInRow: 3 }, '2803'],
  ['a gap before the meta record', UserStreak, { tasks: [{}], meta: {} }, '32004200'],
  ['a name with a capital letter', LevelPayload, { nextLevel: 7 }, '2007'],
  ['an optional zero', MetaPagination, { total: 0 }, '0800'],
  ['nothing but defaults', ExtraCtaButton, { buttonType: 0, showButton: false }, ''],
  [
    'the first member of a group',
    TreasureHistory,
    { payload: { oneofKind: 'missionPayload', missionPayload: { missionCounter: 2 } } },
    '3a021002',
  ],
  [
    'the second member of a group',
    TreasureHistory,
    { payload: { oneofKind: 'streakPayload', streakPayload: { streakInRow: 3 } } },
    '42022803',
  ],
])('%s has its place on the wire', (_name, type, fields, hex) => {
  const bytes = type.toBinary(type.create(fields));
  expect(Buffer.from(bytes).toString('hex')).toBe(hex);
  expect(type.fromBinary(bytes)).toEqual(type.create(fields));
});

test('reads what a newer service sends, and nothing that is cut off', () => {
  const [owner, newer] = ['0a026d65', '4a03616263'];
  expect(Meta.fromBinary(Buffer.from(owner + newer, 'hex'))).toMatchObject({ owner: 'me' });
  expect(() => Meta.fromBinary(Buffer.from('0a056d65', 'hex'))).toThrow();
});
