export interface Orientation {
  isLandscape(): Promise<boolean>;
  lockToPortrait(): Promise<void>;
}
