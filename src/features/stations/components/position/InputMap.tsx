import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { MapRegion } from '#/platform/map/types';
import type { FieldInput, FieldMeta } from '#/ui/form/fieldBinding';
import { verticalScale } from '#/ui/theme/scaling';
import { MapViewEdit } from './MapViewEdit';

type Props = {
  input?: FieldInput<Partial<MapRegion>>;
  meta?: FieldMeta;
  styleWrapper?: StyleProp<ViewStyle>;
  styleMapWrapper?: StyleProp<ViewStyle>;
};

/** A form's field for a place. */
export function InputMap({ input, styleWrapper, styleMapWrapper }: Props) {
  const { latitude, longitude, ...spans } = input?.value ?? {};
  // A place that the form has set, and not the user, starts the editor anew.
  const [shown, setShown] = useState({ latitude, longitude, visit: 0 });
  if (latitude !== shown.latitude || longitude !== shown.longitude) {
    setShown({ latitude, longitude, visit: shown.visit + 1 });
  }

  function follow(region: MapRegion) {
    setShown({ ...region, visit: shown.visit });
    input?.onChange?.(region);
  }

  return (
    <View style={[styles.frame, styleWrapper]}>
      {latitude !== undefined && longitude !== undefined && (
        <MapViewEdit
          key={shown.visit}
          coords={{ ...spans, latitude, longitude }}
          onCoordChanged={follow}
          styleWrapper={styleMapWrapper}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: verticalScale(200) } });
