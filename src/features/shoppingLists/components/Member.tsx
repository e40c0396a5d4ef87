import type { ShoppingListMember } from '#/api/records/shoppingList';
import { nameOfMember } from '#/core/user/nameOfMember';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberRow } from '#/ui/sharing/MemberRow';

const { settings, remove: removal } = messages.app.shoppingList;

type Props = {
  member: ShoppingListMember;
  /** The user has created the list. */
  isCreator: boolean;
  isMe: boolean;
  remove: (accountId: number) => void;
};

export function Member({ member, isCreator, isMe, remove }: Props) {
  const text = useText();
  const { accountId, img, creator } = member;
  const name = nameOfMember(member);
  const asCreator = isCreator ? text(settings.youCreator) : text(settings.creator, { name });
  const asMember = isMe ? text(settings.you) : name;
  return (
    <MemberRow label={creator ? asCreator : asMember} image={typeof img === 'string' ? img : img?.source}>
      {isCreator && !creator && (
        <Button
          size={BUTTON_SIZE_TYPES.SMALL}
          variant={BUTTON_VARIANTS.WARNING}
          aria-label={`${text(removal)} ${name}`}
          onPress={() => remove(accountId)}
        >
          {text(removal)}
        </Button>
      )}
    </MemberRow>
  );
}
