import { ImageManipulator, type ImageManipulatorContext } from 'expo-image-manipulator';

/** The package's types for browsers give the class here, not the module. */
const manipulator = ImageManipulator as unknown as { manipulate(address: string): ImageManipulatorContext };

export const manipulate = (address: string) => manipulator.manipulate(address);
