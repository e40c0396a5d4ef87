export const INVITE_FRIENDS_MODES = { REGULAR: 'regular', CAMPAIGN: 'campaign' } as const;

export type InviteMode = (typeof INVITE_FRIENDS_MODES)[keyof typeof INVITE_FRIENDS_MODES];

/** How analytics names the running campaign. */
export const ACTIVE_CAMPAIGN = { campaignActive: true, campaignId: 'SHOW_REFERRAL' } as const;
