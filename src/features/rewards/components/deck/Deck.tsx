import { useEffect, useRef, useState, type PropsWithChildren, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { moveScreenReaderTo } from '#/platform/screenReader';
import { SnapScroll, type SnapScrollHandle } from '#/platform/snapScroll';
import { Button } from '#/ui/button/Button';
import { Modal } from '#/ui/modal/Modal';
import { Confetti } from '#/ui/sheet/Confetti';
import { SwiperPagination } from '#/ui/SwiperPagination';
import { windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const { close, next } = messages.app.commons.navigation;

const PAGE_WIDTH = Math.min(windowWidth - 2 * sizes.SPACING_M, 360);

type Props = {
  isVisible: boolean;
  label: string;
  hasConfetti?: boolean;
  /**
   * The button takes the card in front away, and on the last one all that are left: who has swiped there has seen them.
   * Otherwise it turns to the next, and closes the deck on the last.
   */
  onRemove?: (first: number, end: number) => void;
  onClose?: () => void;
  children: ReactElement[];
};

/** Cards to swipe over the dimmed app, and one button. */
export function Deck({ isVisible, label, hasConfetti = true, onRemove, onClose, children }: Props) {
  const text = useText();
  const row = useRef<SnapScrollHandle>(null);
  const [position, setPosition] = useState(0);
  const last = children.length - 1;
  const page = Math.min(position, last);
  const hasNext = page < last;

  function press() {
    if (onRemove) onRemove(hasNext ? page : 0, page + 1);
    else if (hasNext) row.current?.showPage(page + 1);
    else onClose?.();
  }

  // The row is at its start when the deck opens again.
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setPosition(0);
  }

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={label}
      backdropOpacity={0.8}
      outsideContent={hasConfetti && <Confetti />}
      styleScrollViewContent={styles.window}
      styleContainer={styles.deck}
      onBackButtonPress={onClose ?? press}
    >
      <SnapScroll
        ref={row}
        accessibilityLabel={label}
        pageWidth={PAGE_WIDTH}
        inset={(windowWidth - PAGE_WIDTH) / 2}
        onMove={(to) => setPosition(Math.round(to))}
      >
        {children.map((card, index) => (
          <Page key={card.key} isInFront={index === page}>
            {card}
          </Page>
        ))}
      </SnapScroll>
      {last > 0 &&
        SwiperPagination(page, last + 1, undefined, { styleContainer: styles.dots, dotInActiveStyle: styles.dot })}
      <View style={styles.footer}>
        <Button about={children[page]?.key} testId={isVisible ? 'celebration-button' : undefined} onPress={press}>
          {text(hasNext ? next : close)}
        </Button>
      </View>
    </Modal>
  );
}

/** Read aloud when it comes to the front. */
function Page({ isInFront, children }: PropsWithChildren<{ isInFront: boolean }>) {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (isInFront) return moveScreenReaderTo(ref.current, true);
  }, [isInFront]);
  return (
    <View ref={ref} collapsable={false} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { paddingHorizontal: 0 },
  deck: { width: windowWidth, gap: sizes.SPACING_S },
  page: { flexGrow: 1, paddingHorizontal: 6, paddingVertical: sizes.SPACING_XS },
  dots: { top: 0, backgroundColor: 'transparent' },
  dot: { backgroundColor: colors.MAIN_GRAY_500 },
  footer: { alignSelf: 'center', width: PAGE_WIDTH - 12 },
});
