import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Touchable } from '#/ui/button/Touchable';
import { VyCheckboxGreenFilled } from '#/ui/checkbox/VyCheckboxGreenFilled';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { H3, P, PS } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { Category, FilterOption } from '../rewardFilters';
import { IconDisc } from './IconDisc';

const { title, desc } = messages.app.brands.filter;

type Props = {
  isVisible: boolean;
  rewardTypes: FilterOption[];
  activeRewardTypesId: Category[];
  onPressSave: (selection: Category[]) => void;
  onClearFiltersPress: () => void;
  onClose: () => void;
};

/** Lets the user choose kinds of rewards. What isn't saved is dropped. */
export function FilterModal({
  isVisible,
  rewardTypes,
  activeRewardTypesId,
  onPressSave,
  onClearFiltersPress,
  onClose,
}: Props) {
  const text = useText();
  const active = rewardTypes.map(({ value }) => value).filter((value) => activeRewardTypesId.includes(value));
  const [selection, setSelection] = useState(active);
  const [given, setGiven] = useState({ isVisible, activeRewardTypesId });
  if (given.isVisible !== isVisible || given.activeRewardTypesId !== activeRewardTypesId) {
    setGiven({ isVisible, activeRewardTypesId });
    if (isVisible) setSelection(active);
  }

  const onPressItem = (value: Category) =>
    setSelection(selection.includes(value) ? selection.filter((one) => one !== value) : [...selection, value]);

  function onSavePress() {
    onPressSave(selection);
    onClose();
  }

  const buttons = () => (
    <View style={styles.buttons}>
      <Button onPress={onSavePress}>{text(messages.app.commons.navigation.save)}</Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="trash" onPress={onClearFiltersPress}>
        {text(messages.app.stationCard.clearFilters)}
      </Button>
    </View>
  );

  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      onClose={onClose}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      contentHeight={windowHeight * 0.6}
      renderBottomComponent={buttons}
      styleContainer={styles.content}
    >
      <H3>{text(title)}</H3>
      <PS color={colors.TEXT_GREY_MEDIUM}>{text(desc)}</PS>
      {rewardTypes.map(({ label, value, icon, color }) => (
        <Touchable
          key={value}
          role="checkbox"
          aria-checked={selection.includes(value)}
          onPress={() => onPressItem(value)}
          style={styles.option}
        >
          <IconDisc icon={icon} color={color} />
          <P style={styles.label}>{text(label)}</P>
          <VyCheckboxGreenFilled value={selection.includes(value)} />
        </Touchable>
      ))}
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'stretch', justifyContent: 'flex-start', gap: sizes.SPACING_XS },
  option: { ...inRow, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_XXS },
  label: { flex: 1 },
  buttons: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingTop: sizes.SPACING_XS },
});
