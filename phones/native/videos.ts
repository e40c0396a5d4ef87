// Follows VideoManager.kt, VideoManager.swift
/** The players of videos, which the package pauses for good when the app leaves the front. */
export function createVideos() {
  const playing = new Set<object>();
  return {
    modules: {
      ExpoVideo: {
        VideoPlayer: {
          play(this: object) {
            playing.add(this);
          },
          pause(this: object) {
            playing.delete(this);
          },
        },
      },
    },
    onLeave: () => playing.clear(),
    isPlaying: () => playing.size > 0,
  };
}
