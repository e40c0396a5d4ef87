import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { testID } from '#/core/testID';
import { Button } from '../button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '../button/buttonSchema';
import { Tooltip } from './Tooltip';
import { TooltipCard, type TooltipButtonProps, type TooltipCardProps } from './TooltipCard';

type Props = TooltipCardProps &
  TooltipButtonProps & {
    /** What the tooltip points at. */
    children?: ReactNode;
    isVisible?: boolean;
    cursorEnabled?: boolean;
  };

/** One hint on a card, with at most one button. */
export function ExtendedTooltip({
  children,
  isVisible,
  cursorEnabled,
  buttonPrimaryText,
  buttonPrimaryVariant = BUTTON_VARIANTS.PRIMARY,
  onPrimaryPress,
  ...card
}: Props) {
  const content = (
    <TooltipCard {...card} style={card.image ? null : styles.withoutPicture}>
      {buttonPrimaryText ? (
        <Button
          size={BUTTON_SIZE_TYPES.SMALL}
          variant={buttonPrimaryVariant}
          testId={testID.ScannerTooltip_btn_close}
          styleWrapper={[styles.button, buttonPrimaryVariant !== BUTTON_VARIANTS.TRANSPARENT && styles.apart]}
          onPress={onPrimaryPress}
        >
          {buttonPrimaryText}
        </Button>
      ) : null}
    </TooltipCard>
  );
  return (
    <Tooltip
      isVisible={isVisible}
      cursorEnabled={cursorEnabled}
      accessibilityLabel={card.title || card.description}
      content={content}
    >
      {children}
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  withoutPicture: { paddingTop: 16 },
  button: { alignSelf: 'flex-end' },
  apart: { marginTop: 16 },
});
