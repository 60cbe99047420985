import { View } from 'react-native';

type DotProps = { color: string; size?: number; testID?: string };

/** A round mark of colour, as in a legend or before a status. */
export function Dot({ color, size = 8, testID }: DotProps) {
  return (
    <View
      testID={testID}
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }}
    />
  );
}
