import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { infoScreensTypes } from '#/core/constants';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { Button } from '#/ui/button/Button';
import { GradientBox } from '#/ui/GradientBox';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { SwiperPagination } from '#/ui/SwiperPagination';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import { selectInfoScreens } from '../../stationInfoScreensSelectors';
import { StationInfoScreensActions } from '../../stationInfoScreensSlice';
import { InfoScreenSlide } from './InfoScreenSlide';

const PAGES = [infoScreensTypes.APPROVED, infoScreensTypes.REJECTED];

export function InfoScreenComponent({ onContinuePress }: { onContinuePress: () => void }) {
  const text = useText();
  const screens = useSelect(selectInfoScreens);
  const fetched = useFetched(StationInfoScreensActions.getInfoScreens, { eachVisit: true });
  const pager = useRef<SnapScrollHandle>(null);
  const [index, setIndex] = useState(0);

  return (
    <View style={styles.screen}>
      <SnapScroll ref={pager} pageWidth={windowWidth} onMove={(position) => setIndex(Math.round(position))}>
        {PAGES.map((type) => {
          const data = screens[type];
          return (
            <ScrollContainer key={type} tabIndex={0} contentContainerStyle={styles.page}>
              {data ? <InfoScreenSlide screenType={type} data={data} /> : <ListPlaceholder {...fetched} />}
            </ScrollContainer>
          );
        })}
      </SnapScroll>
      <GradientBox locations={[0, 0.2]} style={styles.footer}>
        {SwiperPagination(index, PAGES.length, undefined, { styleContainer: styles.dots })}
        <Button
          about={index}
          inProgress={fetched.phase === 'awaited'}
          onPress={() => (index === 0 ? pager.current?.showPage(1) : onContinuePress())}
        >
          {text(messages.app.commons.navigation.continue)}
        </Button>
      </GradientBox>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  page: { padding: sizes.SPACING_BASE, paddingBottom: 130 },
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 112 },
  dots: { top: -10 },
});
