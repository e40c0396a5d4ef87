import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import { nameInSentence } from '#/core/text/nameInSentence';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import type { ButtonVariant } from '#/ui/button/buttonSchema';
import { H4, P } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

const { someoneInvitedYou, acceptInvite, declineInvite } = messages.app.shoppingListInvite;

type SentenceProps = { invitation?: ShoppingListInvitation; style?: StyleProp<TextStyle> };

export function InvitationSentence({ invitation, style }: SentenceProps) {
  const text = useText();
  const { name = '', creator } = invitation?.data ?? {};
  return (
    <P style={style}>
      <H4>{nameInSentence(creator?.fullname) || text(messages.app.common.someone)}</H4>
      {` ${text(someoneInvitedYou)} `}
      <H4>{`”${nameInSentence(name)}”`}</H4>
    </P>
  );
}

type AnswersProps = {
  declineVariant: ButtonVariant;
  onDecline: () => void;
  onAccept: () => void;
  isAccepting?: boolean;
};

export function InvitationAnswers({ declineVariant, onDecline, onAccept, isAccepting }: AnswersProps) {
  const text = useText();
  return (
    <View style={styles.answers}>
      <Button isHalf variant={declineVariant} disabled={isAccepting} onPress={() => onDecline()}>
        {text(declineInvite)}
      </Button>
      <Button isHalf inProgress={isAccepting} onPress={() => onAccept()}>
        {text(acceptInvite)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  answers: { width: '100%', flexDirection: 'row', gap: sizes.SPACING_S },
});
