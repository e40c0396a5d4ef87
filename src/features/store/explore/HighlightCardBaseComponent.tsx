import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import type { Phase } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H3, H5 } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { ChangeTab } from '../storeSelectors';
import { band } from './band';

type BlockStatus = {
  /** The market has the block. */
  isShow: boolean;
  /** Of the block's list. */
  phase: Phase;
  onRetry: () => void;
};

/** What the explore tab gives each block. */
export type HighlightProps = BlockStatus & { onViewAllPress: ChangeTab };

type Props = PropsWithChildren<
  BlockStatus & {
    icon: IconName;
    title: string;
    /** Stands in where the title would be too long. */
    shortTitle?: string;
    isFilled: boolean;
    isViewAllEnable?: boolean;
    viewAllAction?: () => void;
  }
>;

const LETTER_WIDTH = 8;

/** The frame of a block on the explore tab. */
export function HighlightCardBaseComponent({
  icon,
  title,
  shortTitle,
  isShow,
  isFilled,
  phase,
  onRetry,
  isViewAllEnable = true,
  viewAllAction,
  children,
}: Props) {
  const text = useText();
  const locale = useSelect(selectLocale);
  if (!isShow || (!isFilled && phase === 'ready')) return null;

  const room = windowWidth * (locale === 'fi' ? 0.5 : 0.71);
  const viewAll = text(messages.app.reward.tabs.exploreTab.viewAll);
  return (
    <View style={band}>
      <View style={styles.header}>
        <Icon name={icon} size={24} />
        <H3 style={styles.title}>{shortTitle && title.length * LETTER_WIDTH > room ? shortTitle : title}</H3>
        {isViewAllEnable && (
          <Touchable accessibilityLabel={`${viewAll}: ${shortTitle ?? title}`} onPress={() => viewAllAction?.()}>
            <H5 color={colors.TEXT_GREEN}>{viewAll}</H5>
          </Touchable>
        )}
      </View>
      {isFilled ? children : <ListPlaceholder isSmall phase={phase} onRetry={onRetry} style={styles.notLoaded} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    ...inRow,
    gap: sizes.SPACING_XS,
    marginHorizontal: sizes.SPACING_BASE,
    marginBottom: sizes.SPACING_S,
  },
  title: { flex: 1 },
  notLoaded: { padding: 0, paddingTop: 0 },
});
