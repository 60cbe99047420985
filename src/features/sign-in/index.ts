export { TavmirLogo } from './frame/TavmirLogo';
export { VersionLine } from './frame/VersionLine';
export { GenderChoice, RelationshipChoice, SchoolSelect } from './onboarding/childChoices';
