// Animations search all that they use for changing values, the whole toolkit included, unless it looks like a class.
Object.setPrototypeOf(jest.requireActual('react-native'), Object.create(Object.prototype));

// What each phone does in a second of its own happens when a test expects it.
jest.mock('#/core/time/jitter', () => ({ __esModule: true, jitter: () => 0 }));

beforeEach(() => localStorage.clear());
