export const WHERE_TO_ALLOW = 'Your browser keeps this permission behind the icon left of the address.';

/** Whether the browser gives it without a question. */
export const isAllowed = (name: 'camera' | 'geolocation') =>
  navigator.permissions.query({ name }).then(
    ({ state }) => state === 'granted',
    () => false,
  );
