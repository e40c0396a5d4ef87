import { StyleSheet, View } from 'react-native';
import { TreasureChest } from '#/assets/illustrations/missionDrawings';
import { Illustration } from '#/ui/picture/Illustration';
import { PS } from '#/ui/text/Text';

export const InfoComponent = ({ infoIcon, infoText }: { infoIcon?: string; infoText?: string }) => (
  <View style={styles.box}>
    <Illustration source={infoIcon || TreasureChest} width={52} height={52} />
    <PS style={styles.text}>{infoText}</PS>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 9,
    marginHorizontal: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '#E7E7E8',
  },
  text: { flex: 1, lineHeight: 22 },
});
