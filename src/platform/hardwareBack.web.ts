import type * as Android from './hardwareBack';

/** The browser's back button belongs to the router. */
export const onHardwareBack: typeof Android.onHardwareBack = () => () => {};

export const leaveApp: typeof Android.leaveApp = () => {};
