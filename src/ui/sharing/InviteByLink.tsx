import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import messages, { useText } from '#/i18n/messages';
import { safeHeight, useWindowSize } from '#/platform/windowSize';
import { Button } from '../button/Button';
import { VyHeaderBackButton } from '../header/VyHeaderBackButton';
import { ScrollContainer } from '../layout/ScrollContainer';
import { ListPlaceholder } from '../ListPlaceholder';
import { Loader } from '../Loader';
import { Icon } from '../picture/Icon';
import { FN, H2, P } from '../text/Text';
import { scale } from '../theme/scaling';
import { colors, sizes } from '../theme/theme';
import { QrCode } from './QrCode';

/** Between the system's bars. */
const LOW_WINDOW = 600;
const HEADER_HEIGHT = 56;

const CLEAR_HEADER = {
  headerTransparent: true,
  headerTitle: () => null,
  headerLeft: () => <VyHeaderBackButton color={colors.TEXT_WHITE} />,
  headerBackground: () => null,
};

type Props = {
  title: string;
  description: string;
  /** Under the code. */
  footnote?: string;
  link?: string;
  /** A link is on its way. */
  inProgress?: boolean;
  /** Fetches the link, where there should be one. */
  onRetry?: () => void;
  /** Without it there is no button. */
  shareText?: string;
  onShare?: (link: string) => unknown;
};

/** A whole screen, with its header, that offers an invitation's link as a QR code and to share. */
export function InviteByLink(props: Props) {
  const { title, description, footnote, link, inProgress, onRetry, shareText, onShare } = props;
  const text = useText();
  const navigation = useNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const size = useWindowSize().height - top - bottom <= LOW_WINDOW ? 120 : 160;
  useLayoutEffect(() => navigation.setOptions(CLEAR_HEADER), [navigation]);

  return (
    <View style={[styles.screen, { paddingTop: top + HEADER_HEIGHT }]}>
      <ScrollContainer contentContainerStyle={styles.content}>
        <Icon name="invite" size={35} color={colors.TEXT_WHITE} />
        <H2 style={styles.text}>{title}</H2>
        <P style={styles.text}>{description}</P>
        <View style={[styles.code, { height: size + 2 * sizes.SPACING_BASE }]}>
          {inProgress && <Loader aria-label={title} />}
          {!inProgress && !!link && <QrCode value={link} size={size} label={text(messages.app.inviteFriendsQR.code)} />}
          {!inProgress && !link && onRetry && (
            <ListPlaceholder isSmall phase="failed" onRetry={onRetry} style={styles.notLoaded} />
          )}
        </View>
        {!!footnote && <FN style={styles.text}>{footnote}</FN>}
      </ScrollContainer>
      {!!shareText && (
        <Button iconLeft="share" disabled={!link} onPress={() => link && onShare?.(link)} styleWrapper={styles.share}>
          {shareText}
        </Button>
      )}
    </View>
  );
}

const isCompact = safeHeight <= LOW_WINDOW;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  content: {
    alignItems: 'center',
    paddingTop: isCompact ? 0 : scale(50),
    paddingBottom: sizes.SPACING_XS,
    paddingHorizontal: isCompact ? sizes.SPACING_BASE : scale(55),
  },
  text: { marginTop: sizes.SPACING_XS, color: colors.TEXT_WHITE, textAlign: 'center' },
  code: { justifyContent: 'center', marginTop: isCompact ? 10 : scale(32), marginBottom: isCompact ? 0 : scale(16) },
  notLoaded: { borderRadius: sizes.RADIUS_M, backgroundColor: colors.BACKGROUND_WHITE },
  share: { width: '90%', alignSelf: 'center', marginBottom: sizes.SPACING_BASE },
});
