/** Lies under white signs over the camera's picture, be it bright or dark. */
export const controlBackground = {
  backgroundColor: 'rgba(16, 19, 24, 0.5)',
  boxShadow: '0 0 0 1px rgba(255, 255, 255, 0.2)',
} as const;
