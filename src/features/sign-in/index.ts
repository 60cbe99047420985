export { TavmirLogo } from './frame/TavmirLogo';
export { VersionLine } from './frame/VersionLine';
