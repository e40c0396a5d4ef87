import { StyleSheet, View } from 'react-native';
import type { ContentLink } from '#/api/records/brand';
import { navigateByName } from '#/core/navigation/navigationService';
import { openLinkByType } from '#/services/links/openLinkByType';
import { LinkButton } from '#/ui/button/Link';
import { H4, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';

type Props = ContentLink & {
  title?: string;
  text?: string;
  /** Called when the link has led to another screen. */
  onLeave?: () => void;
};

/** Tells how to recycle a package, with a link where there is more to know. */
export const InstructionBox = ({
  title,
  text,
  web_button_type: linkType,
  web_button_label: linkLabel,
  web_link_for_button: link,
  onLeave,
}: Props) => (
  <View style={styles.box}>
    {title ? <H4 style={styles.text}>{title}</H4> : null}
    {text ? <PS style={styles.text}>{text}</PS> : null}
    {linkType && linkLabel && link ? (
      <LinkButton
        styleWrapper={styles.link}
        onPress={async () => {
          if (await openLinkByType(linkType, link, { navigate: navigateByName })) onLeave?.();
        }}
      >
        {linkLabel}
      </LinkButton>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: '100%',
    alignItems: 'center',
    marginTop: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_LIGHT,
  },
  text: { textAlign: 'center' },
  link: { marginTop: sizes.SPACING_S },
});
