beforeEach(() => localStorage.clear());
