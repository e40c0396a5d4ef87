import { StyleSheet, View } from 'react-native';
import { Illustration } from '#/ui/picture/Illustration';
import { PublicStationDrawing } from './search/PublicStationDrawing';

type Props = { image?: string; size: number; radius: number };

/** A station's photo in a list, over the drawing that stands in for one. */
export const StationThumbnail = ({ image, size, radius }: Props) => (
  <View style={{ width: size, height: size, borderRadius: radius, overflow: 'hidden' }}>
    <PublicStationDrawing size={size} />
    {image ? (
      <View style={StyleSheet.absoluteFill}>
        <Illustration source={image} width={size} height={size} resizeMode="cover" />
      </View>
    ) : null}
  </View>
);
