import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { RECYCLING_GROUPS } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { RECYCLING_BAG } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { sizes } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { faultOfChangedName } from '../bagName';
import { HouseholdActions } from '../householdSlice';
import { BagColors } from './BagColors';
import { BagNameField } from './BagNameField';

const { settings } = messages.app.houseHold;

/** The creator's form for a bag's name and colour. */
export function BagEditor({ bag }: { bag: SelectedRecyclingBag }) {
  const text = useText();
  const dispatch = useDispatch();
  const [typed, setTyped] = useState<string>();
  const [picked, setPicked] = useState<string>();
  const name = typed ?? bag.name;
  const color = picked ?? bag.color;
  const { run, isRunning } = useRequest(HouseholdActions.updateGroup);
  const fault = faultOfChangedName(name);

  function save() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.HOUSEHOLD_SAVE_SETTINGS, { name, color });
    return run({ groupId: bag.id, name, color, type: RECYCLING_GROUPS.HOUSEHOLD }).then(
      () => navigate(RECYCLING_BAG),
      tellRefusal(dispatch),
    );
  }

  return (
    <View>
      <BagNameField
        label={text(settings.inputLabel)}
        name={name}
        onChangeName={setTyped}
        fault={fault}
        maxLength={200}
        style={styles.field}
      />
      <BagColors
        key={bag.color}
        label={text(messages.app.household.colorSelector.label)}
        color={color}
        onChoose={setPicked}
      />
      <Button
        disabled={Boolean(fault) || (name === bag.name && color === bag.color)}
        inProgress={isRunning}
        onPress={save}
      >
        {text(settings.button.save)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: sizes.SPACING_M },
});
