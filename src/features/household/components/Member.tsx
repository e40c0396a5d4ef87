import type { UserImage } from '#/core/user/User';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { MemberRow } from '#/ui/sharing/MemberRow';
import { BTN } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Props = {
  id: number;
  name: string;
  image?: UserImage | null;
  /** This member has created the bag. */
  creator?: boolean;
  /** The user has. */
  isCreator: boolean;
  isMe: boolean;
  remove: (id: number, name: string) => void;
  /** Who is being removed. One at a time: a second request would end the first unheard. */
  removedId?: number;
};

export function Member({ id, name, image, creator, isCreator, isMe, remove, removedId }: Props) {
  const text = useText();
  const removeLabel = text(messages.app.shoppingList.remove);
  return (
    <MemberRow label={isMe ? text(messages.app.shoppingList.settings.you) : name} image={image?.source}>
      {creator && <BTN color={colors.TEXT_GREY_LIGHT}>{text(messages.app.common.creator)}</BTN>}
      {isCreator && !creator && (
        <Button
          size={BUTTON_SIZE_TYPES.SMALL}
          variant={BUTTON_VARIANTS.WARNING}
          aria-label={`${removeLabel} ${name}`}
          disabled={removedId !== undefined && removedId !== id}
          inProgress={removedId === id}
          onPress={() => remove(id, name)}
        >
          {removeLabel}
        </Button>
      )}
    </MemberRow>
  );
}
