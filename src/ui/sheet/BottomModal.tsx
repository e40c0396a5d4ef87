import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type TextStyle } from 'react-native';
import { goBack } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { exitApp } from '#/platform/exitApp';
import { CircleIconButton } from '../button/CircleIconButton';
import type { IconName } from '../picture/Icon';
import { DynamicBottomModal, type SheetProps } from './DynamicBottomModal';

const UNMEASURED_HEIGHT = '40%';
/** A second back press within this time leaves the app. */
const EXIT_PRESS_WITHIN = 2000;

const UNMEASURED = { width: 0, height: 0 };
type Size = typeof UNMEASURED;
type SizedContent = ReactNode | ((size: Size) => ReactNode);

type Measuring = {
  currentWidth: number;
  currentHeight: number;
  setWidth: (width: number) => void;
  setHeight: (height: number) => void;
};

type Props = Omit<SheetProps, 'children' | 'outsideContent' | 'contentHeight' | 'scrollViewProps'> & {
  /** May be a function of the size that the content was measured at. */
  children?: SizedContent;
  outsideContent?: SizedContent;
  /** In place of the measured one. */
  fixedHeight?: number;
  /** How much higher than its content the sheet is. */
  heightIndex?: number;
  /** Turning true, it lets the sheet shrink to its present content. */
  hardSizeReset?: boolean;
  customOnLayout?: (event: LayoutChangeEvent, measuring: Measuring) => void;
  bounces?: boolean;
  /** Called at every press of the phone's back button, also while the sheet is hidden. */
  onBackPressHandle?: () => void;
  /** Offers the cart button, unless the user is too young for the product. */
  onShoppingCartVisible?: boolean;
  shoppingCartIcon?: IconName;
  iconStyle?: StyleProp<TextStyle>;
  onShoppingCartPress?: () => void;
  /** The scanned product that the sheet shows. */
  scanData?: Parameters<ReturnType<typeof selectCheckUserRestrictedView>>[1]['scan'];
};

/** A bottom sheet that grows with its content and never shrinks by itself. While mounted it owns the back button. */
export function BottomModal({
  isVisible = false,
  children,
  outsideContent,
  styleContainer,
  pressBehavior = 'none',
  fixedHeight,
  heightIndex = 1.1,
  hardSizeReset = false,
  customOnLayout,
  bounces = true,
  onBackPressHandle,
  onShoppingCartVisible = false,
  shoppingCartIcon,
  iconStyle,
  onShoppingCartPress,
  scanData,
  handleComponent,
  showCloseButtonHeader,
  ...props
}: Props) {
  const text = useText();
  const [size, setSize] = useState(UNMEASURED);
  const [wasReset, setWasReset] = useState(hardSizeReset);
  if (hardSizeReset !== wasReset) {
    setWasReset(hardSizeReset);
    if (hardSizeReset) setSize(UNMEASURED);
  }

  function onLayout(event: LayoutChangeEvent) {
    const { width, height } = event.nativeEvent.layout;
    if (!customOnLayout) return setSize((current) => (height > current.height ? { width, height } : current));
    customOnLayout(event, {
      currentWidth: size.width,
      currentHeight: size.height,
      setWidth: (next) => setSize((current) => ({ ...current, width: next })),
      setHeight: (next) => setSize((current) => ({ ...current, height: next })),
    });
  }

  const tellBackPress = useEffectEvent(() => onBackPressHandle?.());
  useEffect(() => {
    let lastPress = -Infinity;
    return backButton.subscribe(() => {
      tellBackPress();
      if (isVisible) return false; // the open sheet itself is asked next
      if (Date.now() - lastPress < EXIT_PRESS_WITHIN) exitApp();
      lastPress = Date.now();
      goBack();
      return true;
    });
  }, [isVisible]);

  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: scanData });
  const hasCartButton = onShoppingCartVisible && !isUnderAgeRestriction;
  const head = () => (
    <>
      {hasCartButton && (
        <CircleIconButton
          accessibilityLabel={text(messages.app.cashback.add)}
          iconName={shoppingCartIcon}
          iconStyle={iconStyle}
          styleWrapper={styles.cartButton}
          onPress={onShoppingCartPress}
        />
      )}
      {handleComponent?.()}
    </>
  );

  const draw = (content: SizedContent) => (typeof content === 'function' ? content(size) : content);
  return (
    <DynamicBottomModal
      animateOnMount={false}
      {...props}
      isVisible={isVisible}
      pressBehavior={pressBehavior}
      closesOnBackButton
      contentHeight={Math.round((fixedHeight || size.height) * heightIndex) || UNMEASURED_HEIGHT}
      showCloseButtonHeader={showCloseButtonHeader}
      handleComponent={handleComponent || showCloseButtonHeader ? head : undefined}
      outsideContent={draw(outsideContent)}
      scrollViewProps={{ bounces }}
    >
      <View style={[styles.content, styleContainer]} onLayout={onLayout}>
        {draw(children)}
      </View>
    </DynamicBottomModal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  cartButton: { position: 'absolute', top: 12, right: 55, zIndex: 9999 },
});
