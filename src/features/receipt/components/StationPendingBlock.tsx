import { StyleSheet, View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { TextLink } from '#/ui/text/TextLink';
import { disc } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

const { disposalPoint, rewardsApproved } = messages.app.recyclingSummary;

/** Tells that the rewards wait until the station is approved. */
export function StationPendingBlock() {
  const text = useText();
  return (
    <View style={styles.strip}>
      <View style={styles.disc}>
        <Icon name="clock" size={20} />
      </View>
      <View style={styles.texts}>
        <H5>{text(disposalPoint)}</H5>
        <FN color={colors.TEXT_GREY_MEDIUM}>
          {text(rewardsApproved)}{' '}
          <FN
            role="button"
            component={TextLink}
            onPress={() => IntercomService.openCreateStationArticle()}
            style={styles.link}
          >
            {text(messages.app.commons.learnMore)}
          </FN>
        </FN>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_WARNING_LIGHT,
  },
  disc: { ...disc(32), backgroundColor: colors.BACKGROUND_WARNING_MEDIUM },
  texts: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
