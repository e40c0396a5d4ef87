/** Cuts a part of the given size out of a picture's middle; of a smaller picture it takes all that there is. */
export const centredCrop = (cropWidth: number, cropHeight: number) => ({
  getOffset: (width: number, height: number) => ({
    x: Math.max(0, Math.round((width - cropWidth) / 2)),
    y: Math.max(0, Math.round((height - cropHeight) / 2)),
  }),
  getCropSize: (width: number, height: number) => ({
    width: Math.min(width, cropWidth),
    height: Math.min(height, cropHeight),
  }),
});
