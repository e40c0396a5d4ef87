/** An action's type as an analytics name: "User/LOGIN_ERROR" gives "user__login_error". */
export const normalizeActionType = (type?: string | null) => type?.toLowerCase().replace('/', '__');
