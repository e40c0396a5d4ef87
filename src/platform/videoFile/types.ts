export interface VideoFileProps {
  uri: string;
  /** What a screen reader calls the player. */
  title: string;
  isPaused: boolean;
  /** Hands the video to the system's own full-screen player, if it `hasFullScreen`. */
  isFullScreen: boolean;
  onLoad: () => void;
  onError: () => void;
  onFullScreenDismissed: () => void;
}
