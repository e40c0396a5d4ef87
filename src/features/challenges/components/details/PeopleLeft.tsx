import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages, { useText } from '#/i18n/messages';
import { H5, PS } from '#/ui/text/Text';
import { colors } from '#/ui/theme/theme';

type Props = { limitUser?: number | string; registeredUser?: number | string };

/** How many more users a limited challenge takes. */
export function PeopleLeft({ limitUser = 0, registeredUser = 0 }: Props) {
  const text = useText();
  const people = Number(limitUser) - Number(registeredUser);
  if (!(people > 0)) return null;

  const { peopleNr, peopleToComplete, personToComplete } = messages.app.challenge.status;
  const { person } = messages.app.charityButton.detailScreen;
  return (
    <PS color={colors.TEXT_GREY_MEDIUM}>
      <H5 color={colors.TEXT_GREEN}>{text(singleOrPlural(people, person, peopleNr), { peopleNr: people })}</H5>{' '}
      {text(singleOrPlural(people, personToComplete, peopleToComplete))}
    </PS>
  );
}
