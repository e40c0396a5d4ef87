export interface EmbeddedVideoProps {
  videoId: string;
  apiKey?: string;
  /** What a screen reader calls the player. */
  title: string;
  /** The language that captions are preferred in. */
  captionLanguage: string;
  preventFullScreen: boolean;
  onReady: () => void;
  /** The service can't be reached, or it won't play the video. */
  onError: () => void;
}
