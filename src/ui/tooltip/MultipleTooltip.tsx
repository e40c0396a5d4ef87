import { StyleSheet, View } from 'react-native';
import { testID } from '#/core/testID';
import { Button } from '../button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '../button/buttonSchema';
import { Steps, type StepsProps } from './Steps';
import { Tooltip, type TooltipProps } from './Tooltip';
import { TooltipCard, type TooltipButtonProps, type TooltipCardProps } from './TooltipCard';

type Props = TooltipCardProps & TooltipButtonProps & StepsProps & Omit<TooltipProps, 'content' | 'cursorColor'>;

/** One step of a guided tour. Its owner moves on to the next one. */
export function MultipleTooltip({
  image,
  styleImageContainer,
  styleImage,
  resizeModeImage,
  title = '',
  description,
  onClosePress,
  buttonPrimaryText,
  buttonPrimaryVariant = BUTTON_VARIANTS.PRIMARY,
  onPrimaryPress,
  steps,
  activeStep,
  ...tooltip
}: Props) {
  const card = { image, styleImageContainer, styleImage, resizeModeImage, title, description, onClosePress };
  const content = (
    <TooltipCard {...card}>
      <View style={styles.footer}>
        <Steps steps={steps} activeStep={activeStep} />
        <Button
          about={activeStep}
          size={BUTTON_SIZE_TYPES.SMALL}
          variant={buttonPrimaryVariant}
          testId={testID.ScannerTooltip_btn_next}
          styleWrapper={styles.button}
          onPress={onPrimaryPress}
        >
          {buttonPrimaryText}
        </Button>
      </View>
    </TooltipCard>
  );
  return <Tooltip key={title} accessibilityLabel={title || description} {...tooltip} content={content} />;
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 16 },
  button: { alignSelf: 'flex-end' },
});
