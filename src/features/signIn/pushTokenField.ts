import { AuthorizationStatus, cloudMessaging } from '#/platform/cloudMessaging';

const ALLOWED: number[] = [AuthorizationStatus.AUTHORIZED, AuthorizationStatus.PROVISIONAL];

/** What a sign-in tells of push messages: the phone's token, if the user has allowed them before. It asks nobody. */
export async function pushTokenField(): Promise<{ push_notification_token?: string }> {
  try {
    const token = ALLOWED.includes(await cloudMessaging.hasPermission()) && (await cloudMessaging.getToken());
    return token ? { push_notification_token: token } : {};
  } catch {
    return {};
  }
}
