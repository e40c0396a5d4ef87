import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { windowWidth } from '#/ui/theme/scaling';
import { MultipleTooltip } from '#/ui/tooltip/MultipleTooltip';
import { DeleteButton } from './DeleteButton';
import { ProductRow, ROW_HEIGHT, type ProductRowProps } from './ProductRow';

const { step1, step2, step3 } = messages.app.shoppingProduct.tooltip;
const { navigation } = messages.app.commons;
const STEPS = [step1, step2, step3];

/** Shows on one row, which takes no input meanwhile, what a row can do. */
export function RowWalkthrough(product: Pick<ProductRowProps, 'name' | 'amount' | 'image'>) {
  const text = useText();
  const dispatch = useDispatch();
  const [step, setStep] = useState(1);
  const isLast = step === STEPS.length;
  return (
    <MultipleTooltip
      isVisible
      cursorEnabled
      topRightArrow={step > 1}
      steps={STEPS.length}
      activeStep={step}
      description={text(STEPS[step - 1])}
      buttonPrimaryText={text(isLast ? navigation.text.gotIt : navigation.next)}
      onPrimaryPress={() =>
        isLast ? dispatch(AppSettingsActions.setIsShoppingProductTooltipsSeen(true)) : setStep(step + 1)
      }
    >
      <View pointerEvents="none" {...silent} style={styles.window}>
        <View style={[styles.row, isLast && styles.swiped]}>
          <ProductRow {...product} isMarked={!isLast} />
        </View>
        {isLast && <DeleteButton name={product.name} disabled />}
      </View>
    </MultipleTooltip>
  );
}

const styles = StyleSheet.create({
  window: { width: windowWidth, flexDirection: 'row', overflow: 'hidden' },
  row: { width: windowWidth },
  swiped: { marginLeft: -ROW_HEIGHT },
});
