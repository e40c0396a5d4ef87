// Animations search all that they use for changing values, the whole toolkit included, unless it looks like a class.
Object.setPrototypeOf(jest.requireActual('react-native'), Object.create(Object.prototype));

beforeEach(() => localStorage.clear());
