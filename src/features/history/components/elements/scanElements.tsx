import { useDispatch } from 'react-redux';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedHistory } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { getValuesString } from '../valueChips';
import { ElementFrame, type ElementProps } from './ElementFrame';

const { common, elements, tabs } = messages.app.history;
const { ageRestricted } = messages.app.scanner.productCard;

const NAMELESS = '-';

/** Explains why a scan has earned nothing. */
function OverlimitButton() {
  const dispatch = useDispatch();
  const text = useText();
  return (
    <Touchable
      accessibilityLabel={text(messages.app.modal.overlimit.title)}
      onPress={() => dispatch(AppSettingsActions.setIsOverlimitInfoModal(true))}
    >
      <Icon name="info" size={22} color={colors.TEXT_GREEN} />
    </Touchable>
  );
}

function scanChips({ data, currency, rate }: ElementProps) {
  const isBarcode = data.scan_code !== undefined && /^\d*$/.test(data.scan_code ?? '');
  return getValuesString({
    values: data,
    currency,
    rate,
    renderAdditionalComponent: () => isBarcode && <OverlimitButton />,
  });
}

/** A package that was dropped off. */
export function ElementScan(props: ElementProps) {
  const text = useText();
  const isRestricted = useSelect(selectCheckUserRestrictedHistory, props);
  const { name, code } = props.data.scan ?? {};
  const title = name === NAMELESS ? code : name || text(common.noName);
  return (
    <ElementFrame
      icon="recycle"
      color={colors.MAIN_GREEN_300}
      title={isRestricted ? text(ageRestricted.title) : title}
      subtitle={text(elements.recycled.label)}
      isRestricted={isRestricted}
      chips={scanChips(props)}
    />
  );
}

/** A package that was scanned into the bag. */
export function ElementPreScan(props: ElementProps) {
  const text = useText();
  const { name } = props.data.scan ?? {};
  const isRestricted = useSelect(selectCheckUserRestrictedHistory, props) && name !== NAMELESS;
  const title = name === NAMELESS ? null : name || text(common.noName);
  return (
    <ElementFrame
      icon="barcode"
      color={colors.MAIN_GRAY_700}
      title={isRestricted ? text(ageRestricted.title) : title}
      subtitle={text(tabs.summary.items.scanned)}
      isRestricted={isRestricted}
      chips={scanChips(props)}
    />
  );
}
