import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultProduct } from '#/assets/illustrations/DefaultProduct';
import { HiddenView } from '#/ui/blocks/HiddenView';
import { Image } from '#/ui/picture/Image';
import { disc } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import type { MemberDetails } from '../bagMembers';
import { MemberPicture } from '#/ui/sharing/MemberPicture';

type Props = {
  image?: string;
  /** Who put the package into the bag. */
  member?: MemberDetails;
  isHidden?: boolean;
};

/** A package on a disc. A list hands its rows on, so each picture is told by its address. */
export function PackagePicture({ image, member, isHidden = false }: Props) {
  const [failed, setFailed] = useState('');
  return (
    <View>
      <View style={styles.disc}>
        {image && image !== failed ? (
          <Image key={image} source={{ uri: image }} style={StyleSheet.absoluteFill} onError={() => setFailed(image)} />
        ) : (
          <DefaultProduct width={34} height={34} />
        )}
        {isHidden && <HiddenView />}
      </View>
      {member && <MemberPicture size={28} image={member.image} style={styles.member} />}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { ...disc(48), overflow: 'hidden', backgroundColor: colors.MAIN_GRAY_200 },
  member: { position: 'absolute', right: -6, bottom: -6 },
});
