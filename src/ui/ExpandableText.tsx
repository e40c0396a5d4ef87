import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { HtmlRenderer } from './blocks/HtmlRenderer';
import { AnalyticsTouchable } from './button/AnalyticsTouchable';
import { GradientBox } from './GradientBox';
import { Icon } from './picture/Icon';
import { P } from './text/Text';
import { scale } from './theme/scaling';
import { colors, inRow, sizes } from './theme/theme';

type Props = {
  /** Holds HTML. */
  message?: string | null;
  lotteryId?: number | string;
  lotteryTitle?: string;
  systemId?: number | string;
  subSystemId?: number | string;
};

const CUT_LENGTH = scale(120);

/** The start of a text, without a tag or a character reference that the cut would break. The dots follow its last word. */
const shorten = (html: string) =>
  html
    .slice(0, CUT_LENGTH)
    .replace(/(<[^>]*|&[#\w]*)$/, '')
    .replace(/([\s.]|<[^>]*>)*$/, '...');

/** A long text, of which only the beginning shows until the user asks for more. */
export function ExpandableText({ message, lotteryId, lotteryTitle, systemId, subSystemId }: Props) {
  const text = useText();
  const [isExpanded, setIsExpanded] = useState(false);
  if (!message) return null;
  const { showLess, showMore } = messages.app.commons;
  return (
    <View style={styles.widget}>
      <HtmlRenderer payload={isExpanded ? message : shorten(message)} />
      {!isExpanded && <GradientBox pointerEvents="none" locations={[0, 1]} style={styles.fade} />}
      <AnalyticsTouchable
        aria-expanded={isExpanded}
        analyticsEvent={ANALYTICS_EVENTS.LOTTERY_CLICK_SHOW_MORE_CLICKED}
        analyticsEventPayload={{
          isExpanded,
          lottery_id: lotteryId,
          lottery_title: lotteryTitle,
          system_id: systemId,
          sub_system_id: subSystemId,
        }}
        onPress={() => setIsExpanded(!isExpanded)}
        style={styles.toggle}
      >
        <P color={colors.MAIN_GREEN_400}>{text(isExpanded ? showLess : showMore)}</P>
        <Icon name={isExpanded ? 'arrow-up' : 'arrow-down'} size={20} color={colors.MAIN_GREEN_400} />
      </AnalyticsTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { overflow: 'hidden' },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: CUT_LENGTH / 2, padding: 0 },
  toggle: { minHeight: 44, ...inRow, gap: sizes.SPACING_XXS },
});
