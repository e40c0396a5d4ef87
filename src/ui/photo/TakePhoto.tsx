import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { DeviceActions } from '#/core/device/deviceSlice';
import { withCameraPermission } from '../permissions/withCameraPermission';
import { Viewfinder, type ViewfinderProps } from './Viewfinder';

function PhotoScreen(props: ViewfinderProps) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();

  useEffect(() => () => void dispatch(DeviceActions.turnOffTorch()), [dispatch]);

  // The camera under another screen is off.
  return isFocused ? <Viewfinder {...props} /> : <View style={styles.off} />;
}

/** The whole screen a camera, which hands on one photo for each press of its shutter. */
export const TakePhoto: ComponentType<ViewfinderProps> = withCameraPermission(PhotoScreen);

const styles = StyleSheet.create({ off: { flex: 1, backgroundColor: '#000000' } });
