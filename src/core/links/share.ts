import { share as openShareSheet } from '#/platform/share';

type ShareSheetOptions = Omit<Parameters<typeof openShareSheet>[0], 'title' | 'message'>;

type Shared = {
  success: boolean;
  /** What the user shared it with. */
  method?: string;
};

/** Never rejects: a sheet that fails has shared nothing. */
export async function share({
  title = '',
  message = '',
  options = {},
}: {
  title?: string;
  message?: string;
  options?: ShareSheetOptions;
}): Promise<Shared> {
  try {
    const { isShared, activity } = await openShareSheet({ title, message, ...options });
    return { success: isShared, method: activity };
  } catch {
    return { success: false };
  }
}
