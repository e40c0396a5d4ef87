import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CodeType =
  'qr' | 'ean-13' | 'ean-8' | 'upc-a' | 'upc-e' | 'code-128' | 'code-39' | 'codabar' | 'itf' | 'data-matrix';

export interface ScannedCode {
  value: string;
  type: CodeType;
}

/**
 * Shown upright, as the user saw it. An iPhone's file lies on its side until `imageTools` draws it anew, with a note
 * that not every service reads.
 */
export interface Photo {
  /** The address of the file, which pictures and `imageTools` take as it is. */
  path: string;
  width: number;
  height: number;
}

export interface CameraHandle {
  takePhoto(options?: { quality?: number }): Promise<Photo>;
}

/** What a browser says where there is no camera, and of the picture that is held before it instead. */
export interface CameraTexts {
  missing: string;
  pickPicture: string;
  nothingHeld: string;
  /** Describes the picture. */
  held: string;
  noCode: string;
  unreadable: string;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  texts: CameraTexts;
  /** While false the phone's camera is off and free for others. */
  isActive?: boolean;
  isTorchOn?: boolean;
  /** The codes to look for; none by default. */
  codeTypes?: readonly CodeType[];
  /** Those of them that can wait. Where a picture gives one code only, it is none of these. */
  unneeded?: readonly CodeType[];
  /** The user holds codes into a frame, and takes no photo. */
  isForCodes?: boolean;
  /**
   * Hears of each code in view, and again several times a second while it stays there. Answers whether it has taken the code.
   * Without it the camera looks for none.
   */
  onCode?: (code: ScannedCode) => boolean | void;
  /** The picture has begun to move. */
  onReady?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
}
