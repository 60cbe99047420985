/*
 * Shows a set of options as a row of radio-style cards and reports the one pressed. The parent
 * owns the choice: a card is active when its kind equals `value`, and a press only calls
 * `onChange`, even on the card that is already active.
 */
import { t, type TextKey } from '@/i18n';
import { Card, Icon, Row, Section, space, T, Text, type IconName } from '@/ui';

export type KindOption<Kind extends string> = {
  /**
   * Must be unique among the options, as it is the React key and the end of the test ID.
   */
  kind: Kind;
  icon: IconName;
  /**
   * A translation key, like the hint; the card resolves both.
   */
  title: TextKey;
  hint: TextKey;
};

type Props<Kind extends string> = {
  title: string;
  options: readonly KindOption<Kind>[];
  value: Kind;
  onChange: (kind: Kind) => void;
};

/** The ways of scheduling a group, side by side. */
export function KindChoice<Kind extends string>({ title, options, value, onChange }: Props<Kind>) {
  return (
    <Section title={title}>
      <Row reflow="early" align="stretch">
        {options.map((option) => (
          <KindCard
            key={option.kind}
            {...option}
            active={option.kind === value}
            onPress={() => onChange(option.kind)}
          />
        ))}
      </Row>
    </Section>
  );
}

/**
 * A plain `string` is enough here, since the card uses the kind only for its test ID. The narrower
 * type stays with the press handler in `KindChoice`.
 */
type KindCardProps = KindOption<string> & { active: boolean; onPress: () => void };

function KindCard({ kind, icon, title, hint, active, onPress }: KindCardProps) {
  return (
    <Card
      flex
      role="radio"
      aria-checked={active}
      pad={space.md}
      gap="xs"
      tint={active ? T.tealSoft : T.surface}
      borderColor={active ? T.teal : T.borderSubtle}
      onPress={onPress}
      testID={`kind-${kind}`}
    >
      <Icon name={icon} size={18} tone={active ? 'accent' : 'secondary'} />
      <Text variant="strong" tone={active ? 'accent' : 'primary'}>
        {t(title)}
      </Text>
      <Text variant="caption" size={11.5}>
        {t(hint)}
      </Text>
    </Card>
  );
}
