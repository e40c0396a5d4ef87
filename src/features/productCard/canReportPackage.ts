/** Codes of the service itself, which name no package. */
const SERVICE_CODES = ['BR:', 'OT:', 'BT:'];

/** Whether a card offers to report that something about its package is wrong. */
export const canReportPackage = ({ code }: { code?: string }): boolean =>
  typeof code === 'string' && !SERVICE_CODES.some((mark) => code.includes(mark));
