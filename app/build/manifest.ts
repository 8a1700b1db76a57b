/** What the platform reads before it opens the app. Keys of the push service are settings. */
export const manifest = (env: Record<string, string | undefined>) => ({
  name: 'Korvel硬件助手',
  start: 'index',
  icon: 'widget://image/app_icon.svg',
  permissions: ['phone', 'camera', 'storage', 'internet', 'hardware'],
  push: {
    address: env.APP_PUSH_URL ?? '/push',
    android: {
      appKey: env.APP_PUSH_ANDROID_KEY ?? '',
      appSecret: env.APP_PUSH_ANDROID_SECRET ?? '',
    },
    ios: { appKey: env.APP_PUSH_IOS_KEY ?? '', appSecret: env.APP_PUSH_IOS_SECRET ?? '' },
  },
});
