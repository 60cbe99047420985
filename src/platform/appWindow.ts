import { useWindowDimensions } from 'react-native';

/** The width that the app is drawn in. */
export function useAppWidth(): number {
  return useWindowDimensions().width;
}

/** Where the app's left edge lies, in the coordinates of a touch. */
export function appLeftEdge(): number {
  return 0;
}
