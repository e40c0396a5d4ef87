/** Lets UI automation find a control. Spread it before the control's own `accessibilityLabel`. */
export const setTestId = (label?: string) => ({ accessibilityLabel: label, testID: label, accessible: true });
