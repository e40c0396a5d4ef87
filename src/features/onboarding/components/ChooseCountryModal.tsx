import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { Touchable } from '#/ui/button/Touchable';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { P } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { inRow, sizes } from '#/ui/theme/theme';
import type { CountryRow } from '../chooseCountry';
import { BorderSeparator } from './BorderSeparator';
import { CountryFlag } from './CountryFlag';
import { CountrySheetTitle } from './CountrySheetTitle';

type Props = {
  isVisible: boolean;
  close: () => void;
  setChosenCountry: (country: CountryListEntry) => void;
  activeCountryList: CountryRow[];
};

export function ChooseCountryModal({ isVisible, close, setChosenCountry, activeCountryList }: Props) {
  return (
    <DynamicModal
      isVisible={isVisible}
      onClose={close}
      showCloseButtonHeader
      onCloseButtonPress={close}
      handleComponent={() => <CountrySheetTitle />}
      maxDynamicContentSize={windowHeight / 2}
    >
      {activeCountryList.map((row, index) =>
        'isSeparator' in row ? (
          <View key="separator" style={styles.separator} />
        ) : (
          <Fragment key={`${row.name}${index}`}>
            {index > 0 && <BorderSeparator />}
            <Touchable style={styles.row} onPress={() => setChosenCountry(row)}>
              <CountryFlag countryCode={row.countryCode} />
              <P numberOfLines={1} style={styles.name}>
                {row.name}
              </P>
            </Touchable>
          </Fragment>
        ),
      )}
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow, gap: sizes.SPACING_S, paddingVertical: sizes.SPACING_S },
  name: { flex: 1 },
  separator: { height: sizes.SPACING_M },
});
