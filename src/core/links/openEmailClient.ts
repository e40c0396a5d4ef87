import { mailComposer } from '#/platform/mailComposer';

/** Opens a new mail. Resolves false, and opens nothing, without an address or a mail app. */
export async function openEmailClient({ email = '', subject = '', body = '' }): Promise<boolean> {
  if (!email) return false;
  try {
    return await mailComposer.compose({ to: email, subject, body });
  } catch {
    return false;
  }
}
