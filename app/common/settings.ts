/**
 * Addresses, keys and names that belong to a deployment. Each can be set by an environment variable
 * when the app is built; the values here fit the stand-in back end, on the page's own host.
 */
const env = import.meta.env;

/** Base addresses of the services; a path of a service begins with a slash. */
export const webapp_global = {
  gis_url: env.APP_GIS_URL ?? '/api/v2/indoor-gis-service/',
  loginUrl: env.APP_LOGIN_URL ?? '/vkmsApi',
  url: env.APP_HARDWARE_URL ?? '/api/v2/hardware-service',
  qrpkurl: env.APP_ARCHIVE_URL ?? '/enterpriseApi',
  imgUrl: env.APP_IMAGE_URL ?? '/attaImage/',
  floorImgUrl: env.APP_FLOOR_IMAGE_URL ?? '/image',
  bfUrl: env.APP_BUILDING_URL ?? '/api/v2/eledger-change-service',
} as const;

/** Shared with the login service, which digests the same text. */
export const passwordSuffix = env.APP_PASSWORD_SUFFIX ?? 'demo';

export const indoorMap = {
  address: env.APP_INDOOR_MAP_URL ?? '/api/v2/indoor-gis-service/indoorMap',
  key: env.APP_INDOOR_MAP_KEY ?? '2026-01-DEMOKY-00000000-0000-4000-8000-000000000000',
};

/** The server that draws the indoor map. */
export const mapServer = env.APP_MAP_SERVER_URL ?? '';

/** Shown to the GIS feature service, whose address stands in the packaged `gisConfig.json`. */
export const featureServiceToken = env.APP_FEATURE_SERVICE_TOKEN ?? '';

/** The store that keeps picked files; a stored file's key behind `publicUrl` gives its address. */
export const fileStore = {
  uploadUrl: env.APP_OBJECT_STORE_URL ?? '/objectStore/',
  publicUrl: env.APP_OBJECT_STORE_PUBLIC_URL ?? '/objectStore/',
  folder: env.APP_OBJECT_STORE_FOLDER ?? 'app/',
};

/** The operation centre whose installers check devices once more, with the re-verify tool. */
export const reverifyingCentre = env.APP_REVERIFYING_CENTRE ?? '340100';

/** Names that the legal texts carry. */
export const operator = {
  name: env.APP_OPERATOR_NAME ?? '运营方',
  mailbox: env.APP_OPERATOR_MAILBOX ?? 'service@example.com',
  hotline: env.APP_OPERATOR_HOTLINE ?? '400-000-0000',
  address: env.APP_OPERATOR_ADDRESS ?? '（运营方通讯地址）',
  privacyUrl: env.APP_PRIVACY_URL ?? 'https://example.com/privacy',
};
