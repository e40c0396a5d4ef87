/** The sandbox serves the page; in development the app itself comes from another port. */
export const sandboxOrigin = () => new URL(process.env.EXPO_PUBLIC_HOST || location.origin).origin;
