import { View } from 'react-native';

/** Blank screens for `startApp`'s `screens`, where a test asks only where a control leads. */
export function standIns(...routeFiles: string[]) {
  return Object.fromEntries(routeFiles.map((file) => [file, () => <View />]));
}
