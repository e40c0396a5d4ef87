export {}; // The phone has all of the app's code.
