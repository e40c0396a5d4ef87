import { View, type StyleProp, type ViewStyle } from 'react-native';
import { AddViewStationsButton } from './AddViewStationsButton';
import { mapStyles } from './mapStyles';

type Props = {
  toggleStationsOpen: () => void;
  isStationsOpen: boolean;
  title: string;
  isAddBinsVisible: boolean;
  stationsCount?: number;
  isLoading: boolean;
  styles?: StyleProp<ViewStyle>;
};

/** Holds the place of the own-stations button at the map's upper left. */
export const MyStationButton = ({ toggleStationsOpen, isAddBinsVisible, isLoading, styles, ...button }: Props) => (
  <View pointerEvents="box-none" style={[mapStyles.myStationsButton, styles]}>
    {isAddBinsVisible && !isLoading && <AddViewStationsButton {...button} handlePress={toggleStationsOpen} />}
  </View>
);
