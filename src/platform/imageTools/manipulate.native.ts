import { ImageManipulator } from 'expo-image-manipulator';

export const manipulate = (address: string) => ImageManipulator.manipulate(address);
