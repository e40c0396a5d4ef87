import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChallengeRecord } from '#/features/challenges/challengesSlice';
import messages, { useText } from '#/i18n/messages';
import { SnapScroll } from '#/platform/snapScroll';
import { Button } from '#/ui/button/Button';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { SwiperPagination } from '#/ui/SwiperPagination';
import { H3 } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import { Warning } from '#/ui/Warning';
import { OVERLAY_ICON_MAP, OVERLAY_SUBTILE_MAP } from '../overlayCardMaps';
import { RewardPicture } from './RewardPicture';

type Props = { isVisible: boolean; challenges: ChallengeRecord[]; onClose: () => void };

export function CompletedChallenges({ isVisible, challenges, onClose }: Props) {
  const text = useText();
  const [width, setWidth] = useState(windowWidth);
  const [page, setPage] = useState(0);
  const news = text(OVERLAY_SUBTILE_MAP.CHALLENGE);
  return (
    <BottomModalWithContainer isVisible={isVisible} accessibilityLabel={news} onClose={onClose}>
      <View style={styles.column} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <SnapScroll accessibilityLabel={news} pageWidth={width} onMove={(to) => setPage(Math.round(to))}>
          {challenges.map(({ id, image, name }) => (
            <View key={id} style={styles.page}>
              <RewardPicture icon={image?.source || OVERLAY_ICON_MAP.CHALLENGE} size={96} />
              <H3 style={styles.name}>{name}</H3>
            </View>
          ))}
        </SnapScroll>
        {challenges.length > 1 && SwiperPagination(page, challenges.length, undefined, { styleContainer: styles.dots })}
        <Warning type="info" icon="check" text={news} />
        <Button onPress={onClose}>{text(messages.app.commons.navigation.close)}</Button>
      </View>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: sizes.SPACING_BASE },
  page: { alignItems: 'center', gap: sizes.SPACING_S },
  name: { textAlign: 'center' },
  dots: { top: 0 },
});
