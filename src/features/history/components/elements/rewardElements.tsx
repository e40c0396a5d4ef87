import type { StyleProp, ViewStyle } from 'react-native';
import { lookupTable } from '#/core/data/lookupTable';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { TagDrawing } from '#/ui/cardTag/TagDrawing';
import { colors } from '#/ui/theme/theme';
import { ElementFrame, amountChips, type ElementProps } from './ElementFrame';

const { gift, history, missions, missionsTab, overlay, streaks } = messages.app;
const { dailyStreak, missionStreak, weeklyRecycle } = streaks;

const Chest = ({ style }: { style?: StyleProp<ViewStyle> }) => <TagDrawing name="treasure" style={style} />;
const Tickets = ({ style }: { style?: StyleProp<ViewStyle> }) => <TagDrawing name="tickets" style={style} />;

export function ElementGift(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon="rewards-filled"
      color={colors.MAIN_RED_200}
      title={null}
      subtitle={text(gift.giftTitle)}
      chips={amountChips(props)}
    />
  );
}

export function ElementMissions(props: ElementProps) {
  const text = useText();
  const { missionsTitle, itemTitle } = missionsTab.historyList;
  return (
    <ElementFrame
      icon="journey-filled"
      color={colors.MAIN_PURPLE_300}
      title={text(missionsTitle, { number: props.data.mission_counter })}
      subtitle={text(itemTitle)}
      chips={amountChips(props)}
    />
  );
}

const TREASURE_TITLES = lookupTable<TextDescriptor>({
  SCAN_DAILY: history.treasure.streak.daily.title,
  MISSIONS: overlay.card.completed.streak.mission.title,
  RECYCLE: weeklyRecycle.title.active_plural,
});

export function ElementTreasure(props: ElementProps) {
  const text = useText();
  const { extra, mission_counter: missionNum } = props.data;
  const ofStreak = TREASURE_TITLES[extra?.type ?? ''];
  return (
    <ElementFrame
      icon={Chest}
      title={ofStreak ? text(ofStreak, { value: extra?.streak_in_row }) : text(missions.info.title, { missionNum })}
      subtitle={text(history.treasure.subtitle)}
      chips={amountChips(props)}
    />
  );
}

const STREAK_TEXTS = lookupTable<Record<'one' | 'many' | 'kind', TextDescriptor>>({
  MISSION: { one: missionStreak.title.active, many: missionStreak.title.active, kind: missionStreak.subTitle },
  SCAN_DAILY: { one: dailyStreak.title.active, many: dailyStreak.title.active_plural, kind: dailyStreak.subTitle },
  RECYCLE: {
    one: weeklyRecycle.title.active,
    many: weeklyRecycle.title.active_plural,
    kind: overlay.card.streak.weeklyRecycle.subtitle,
  },
});

export function ElementStreak(props: ElementProps) {
  const text = useText();
  const { type = '', streak_in_row: value } = props.data.streak_extra_data ?? {};
  const known = STREAK_TEXTS[type];
  return (
    <ElementFrame
      icon="flash-on"
      color={colors.MAIN_YELLOW_300}
      title={known ? text(value === 1 ? known.one : known.many, { value }) : value?.toString()}
      subtitle={known ? text(known.kind) : type.replaceAll('_', ' ')}
      chips={amountChips(props)}
    />
  );
}

export function ElementLottery(props: ElementProps) {
  const text = useText();
  return (
    <ElementFrame
      icon={Tickets}
      title={props.data.lottery_name}
      subtitle={text(history.elements.challenge.label)}
      chips={amountChips(props)}
    />
  );
}
