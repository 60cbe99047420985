import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import {
  Icon,
  radius,
  Row,
  space,
  T,
  Tappable,
  Text,
  TOUCH_TARGET,
  touchSlop,
  useFlexStyle,
} from '@/ui';

import type { Intent } from './declaredIntent';

const LOOKS = {
  will: { icon: 'check', label: 'sessions.declare.will', accent: T.teal, fill: T.tealSoftStrong },
  no_will: { icon: 'x', label: 'sessions.declare.noWill', accent: T.red, fill: T.redSoft },
} as const;

const SMALL_HEIGHT = 36;

type Props = {
  intent: Intent | null;
  /** Disables both buttons while a declaration is on its way. */
  loading: boolean;
  /** For a row of a list. */
  small?: boolean;
  onWill: () => void;
  onNoWill: () => void;
  testID?: string;
  willTestID?: string;
  noWillTestID?: string;
};

/** "Vindrà" and "No vindrà". The one that the family has declared stands out, and still works. */
export function DeclareButtons({
  intent,
  onWill,
  onNoWill,
  testID,
  willTestID,
  noWillTestID,
  ...both
}: Props) {
  return (
    <Row reflow testID={testID}>
      <MiniDeclareButton
        {...both}
        kind="will"
        active={intent === 'will'}
        onPress={onWill}
        testID={willTestID}
      />
      <MiniDeclareButton
        {...both}
        kind="no_will"
        active={intent === 'no_will'}
        onPress={onNoWill}
        testID={noWillTestID}
      />
    </Row>
  );
}

type MiniDeclareButtonProps = Pick<Props, 'loading' | 'small' | 'testID'> & {
  kind: Intent;
  active: boolean;
  onPress: () => void;
};

function MiniDeclareButton({
  kind,
  active,
  loading,
  small,
  onPress,
  testID,
}: MiniDeclareButtonProps) {
  const { icon, label, accent, fill } = LOOKS[kind];
  const color = active ? accent : T.tSecondary;
  const flexStyle = useFlexStyle();
  const minHeight = small ? SMALL_HEIGHT : TOUCH_TARGET;

  return (
    <Tappable
      aria-selected={active}
      disabled={loading}
      hitSlop={touchSlop(minHeight)}
      style={[
        styles.button,
        flexStyle,
        { minHeight },
        active && { borderColor: accent, backgroundColor: fill },
      ]}
      onPress={onPress}
      testID={testID}
    >
      <Icon name={icon} size={small ? 14 : 16} color={color} />
      <Text size={small ? 13 : 14} weight={active ? 700 : 600} color={color}>
        {t(label)}
      </Text>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: space.sm,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: T.borderStrong,
  },
});
