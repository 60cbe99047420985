import { buildSettings } from '@/platform/buildSettings';

/** The build number of the over-the-air update. */
const OTA_BUILD = '232';

export const APP_VERSION = `${buildSettings.appVersion} · OTA ${OTA_BUILD}`;
