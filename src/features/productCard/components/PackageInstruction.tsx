import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectBrandInstructions, selectBrandLegalInstructions } from '#/features/brands/brandsSelectors';
import { lazyComponent } from '#/platform/lazyComponent';
import { PS } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import type { ProductScan } from '../ProductScan';
import { InstructionBox } from './InstructionBox';

// Few packages have a legal text, and its parser is large.
const HtmlRenderer = lazyComponent(() => import('#/ui/blocks/HtmlRenderer'), 'HtmlRenderer');

type Props = {
  data?: ProductScan;
  /** What the law wants told, in place of how to recycle. */
  isLegalInstruction?: boolean;
  /** Called when a link has led to another screen. */
  onLeave?: () => void;
};

/** What a package's brand says about it, in the user's language. */
export function PackageInstruction({ data, isLegalInstruction = false, onLeave }: Props) {
  const instruction = useSelect(selectBrandInstructions, { data });
  const legalInstruction = useSelect(selectBrandLegalInstructions, { data });
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan: data });
  if (isUnderAgeRestriction) return null;

  if (!isLegalInstruction) {
    return instruction ? <InstructionBox {...instruction} text={instruction.name} onLeave={onLeave} /> : null;
  }
  if (!legalInstruction) return null;
  const { title, name } = legalInstruction;
  return (
    <View style={styles.legal}>
      {title ? <PS>{title}</PS> : null}
      {name ? <HtmlRenderer payload={name} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  legal: { width: '100%', gap: sizes.SPACING_XXS, marginTop: sizes.SPACING_S, paddingLeft: 6 },
});
