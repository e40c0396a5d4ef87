import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackageQuestionDrawing } from '#/assets/illustrations/PackageQuestionDrawing';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_NEW_PACKAGE_PHOTO } from '#/core/routes';
import { MISSING_DATA } from '#/features/packageData/missingData';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ButtonGradientCircle } from '#/ui/button/ButtonGradientCircle';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { immutablePicture } from '#/ui/picture/immutablePicture';
import { FN, H5 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import type { ReviewField } from '../ProductScan';
import { FROM_PRODUCT_CARD, useAskAboutPackage, type QuestionedPackage } from '../useAskAboutPackage';

type Prompt = {
  title: TextDescriptor;
  desc: TextDescriptor;
  /** Without it, the question is put elsewhere on the card. */
  button?: TextDescriptor;
  event?: AnalyticsEvent;
  /** Stands in for the package's own picture. */
  drawing?: ReactElement;
};

const { photo, productName, brand, size, material } = messages.app.scanner.productCard.addPackage;
const { ADD_PACKAGE_V3_CLICK_ADD_PRODUCT_NAME, ADD_PACKAGE_V3_CLICK_ADD_BRAND_NAME, ADD_PACKAGE_V3_CLICK_ADD_SIZE } =
  ANALYTICS_EVENTS;

const wonderingPackage = <PackageQuestionDrawing about="name" />;

const prompts: { readonly [id: string]: Prompt | undefined } = {
  [MISSING_DATA.IMAGE]: photo,
  [MISSING_DATA.PACKAGE_NAME]: {
    ...productName,
    event: ADD_PACKAGE_V3_CLICK_ADD_PRODUCT_NAME,
    drawing: wonderingPackage,
  },
  [MISSING_DATA.BRAND_NAME]: {
    ...brand,
    button: productName.button,
    event: ADD_PACKAGE_V3_CLICK_ADD_BRAND_NAME,
    drawing: wonderingPackage,
  },
  [MISSING_DATA.PACKAGE_SIZE]: {
    ...size,
    event: ADD_PACKAGE_V3_CLICK_ADD_SIZE,
    drawing: <PackageQuestionDrawing about="size" />,
  },
  [MISSING_DATA.MATERIAL]: { title: material.title, desc: material.desc, drawing: wonderingPackage },
};

type Props = QuestionedPackage & { packageReviewFields: ReviewField[]; imageUrl?: string };

/** Asks the user for the first fact that the service lacks about a package. */
export function UnknownPackage({ imageUrl, ...questioned }: Props) {
  const text = useText();
  const ask = useAskAboutPackage(questioned);
  const id = questioned.packageReviewFields[0]?.id ?? '';
  const prompt = prompts[id];
  if (!prompt) return null;

  const { title, desc, button, event, drawing } = prompt;
  function takePhoto() {
    ask(id);
    navigate(SCANNER_NEW_PACKAGE_PHOTO, { code: questioned.code });
  }
  return (
    <View style={styles.row}>
      {id === MISSING_DATA.IMAGE && (
        <ButtonGradientCircle onPress={takePhoto} touchableOpacityExtraProps={{ accessibilityLabel: text(title) }}>
          <Icon name="plus" size={30} color={colors.TEXT_GREEN} />
        </ButtonGradientCircle>
      )}
      <View style={[styles.texts, !drawing && styles.belowActions]}>
        <H5>{text(title)}</H5>
        <FN color={colors.TEXT_GREY_LIGHT}>{text(desc)}</FN>
        {button && (
          <Button
            variant={BUTTON_VARIANTS.SECONDARY}
            size={BUTTON_SIZE_TYPES.SMALL}
            styleWrapper={styles.button}
            onPress={() => ask(id)}
            analyticsEvent={event}
            analyticsEventPayload={FROM_PRODUCT_CARD}
          >
            {text(button)}
          </Button>
        )}
      </View>
      {drawing && (
        <View style={styles.belowActions}>
          <Illustration source={immutablePicture(imageUrl) ?? drawing} width={81} height={81} resizeMode="contain" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow, justifyContent: 'space-between', gap: 12, marginBottom: 10 },
  texts: { flex: 1 },
  button: { marginTop: sizes.SPACING_S },
  /** Clear of the buttons in the card's corner. */
  belowActions: { marginTop: 36 },
});
