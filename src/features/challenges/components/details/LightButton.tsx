import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';

/** Leads out of the app. */
export const LightButton = ({ buttonText, onPress }: { buttonText: string; onPress: () => unknown }) => (
  <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="link-out" iconLeftSize={25} onPress={onPress}>
    {buttonText}
  </Button>
);
