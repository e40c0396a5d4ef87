import { StyleSheet, View } from 'react-native';
import { Avatar } from '../picture/Avatar';
import { Icon } from '../picture/Icon';
import type { PictureSource } from '../picture/Illustration';
import { FN, H5 } from '../text/Text';
import { colors, inRow, sizes } from '../theme/theme';
import { Button, type ButtonProps } from './Button';

type Props = Omit<ButtonProps, 'children'> & {
  title?: string;
  description?: string;
  avatarSource?: PictureSource;
  /** Draws texts and arrow light. */
  isDarkBackground?: boolean;
};

/** A wide button that tells in two lines where it leads. */
export function ButtonContinueAs({ title, description, avatarSource, isDarkBackground = false, ...props }: Props) {
  const light = isDarkBackground && styles.light;
  return (
    <Button {...props}>
      <View style={styles.row}>
        {avatarSource ? <Avatar source={avatarSource} style={styles.avatar} /> : null}
        <View style={styles.texts}>
          {title ? <H5 style={light}>{title}</H5> : null}
          {description ? <FN style={[styles.description, light]}>{description}</FN> : null}
        </View>
        <Icon name="arrow-right" size={24} style={light} />
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', ...inRow },
  avatar: { marginRight: sizes.SPACING_XS },
  texts: { flex: 1 },
  description: { color: colors.TEXT_GREY_LIGHT },
  light: { color: colors.TEXT_WHITE },
});
