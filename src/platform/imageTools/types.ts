export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  x: number;
  y: number;
}

export interface ImageEdit {
  /** Cut out first; fractions are rounded. */
  crop?: Rectangle;
  /** The size of the result, also when it is larger than the original. */
  resize?: Size;
  /** "stretch", the default, gives up the proportions; "cover" keeps them and cuts off what overflows. */
  resizeMode?: 'stretch' | 'cover';
  /** In place of `resize`: a wider picture becomes that wide, and keeps its proportions. */
  widest?: number;
  /** From 0 to 1, the best and the default. */
  quality?: number;
  /** In place of a JPEG, which shows what is transparent in white, or on an Android phone in black. */
  isPng?: boolean;
}

export interface ImageFile extends Size {
  path: string;
}

export type EditImage = (address: string, changes: ImageEdit) => Promise<ImageFile>;
