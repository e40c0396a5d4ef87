import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { formatDateMMMDDYYYY } from '#/core/dates/formatDate';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';
import { HEADER_HEIGHT } from '#/ui/header/headerHeight';
import { FN, Heading } from '#/ui/text/Text';
import { windowWidth } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { useHeldList } from '../useFetchedList';

type TitleProps = {
  title: string;
  desc: string;
  isShared?: boolean;
  sharedText?: string;
  styleTitle?: StyleProp<TextStyle>;
  styleDesc?: StyleProp<TextStyle>;
};

/** A narrow phone needs a second one for most languages, where the header has room for it. */
const DESC_LINES = HEADER_HEIGHT < 64 ? 1 : 2;

export const HeaderTitleDesc = ({ title, desc, isShared, sharedText, styleTitle, styleDesc }: TitleProps) => (
  <View style={styles.texts}>
    <Heading aria-level={1} numberOfLines={1} style={[styles.line, styleTitle]}>
      {title}
    </Heading>
    <FN color={colors.TEXT_GREY_LIGHT} numberOfLines={DESC_LINES} style={[styles.line, styleDesc]}>
      {isShared ? `${desc} - ` : desc}
      {isShared && <FN color={colors.BORDER_HIGHTLIGHT}>{sharedText}</FN>}
    </FN>
  </View>
);

type Props = { shoppingListId: string; shoppingListName?: string; updatedAt?: string };

/** Until the list has arrived, it shows the name and the date that the overview knew. */
export function ListHeader({ shoppingListId, shoppingListName, updatedAt }: Props) {
  const text = useText();
  const formatDate = useInLanguage(formatDateMMMDDYYYY);
  const list = useHeldList(shoppingListId);
  const changed = list?.meta?.timestamp;
  const date = changed?.updatedAt || changed?.createdAt || updatedAt;
  const isShared = (list?.data.members?.length ?? 0) > 1;
  const lead = isShared ? '' : `${text(messages.app.shoppingList.lastEdited)} `;
  // The line breaks beside the date, not in it.
  const day = date && formatDate(date).replaceAll(' ', '\u00a0');
  return (
    <HeaderTitleDesc
      title={list?.data.name || shoppingListName || text(messages.app.shoppingList.shoppingListName)}
      desc={day ? lead + day : ''}
      isShared={isShared}
      sharedText={text(messages.app.commons.shared)}
    />
  );
}

/** What the two buttons take at the right, and as much at the left. */
const BESIDE = 2 * 82;

const styles = StyleSheet.create({
  texts: { maxWidth: windowWidth - BESIDE },
  line: { textAlign: 'center' },
});
