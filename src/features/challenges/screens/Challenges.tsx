/** No control leads here, and the route shows its header alone: the challenges are a tab of the journey. */
export const Challenges = () => null;
