/** The mascot's name, and that of a user who has none. */
export const NAME_FLITT = 'Flitt';
