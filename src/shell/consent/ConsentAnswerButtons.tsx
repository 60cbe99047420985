import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { radius, Row, T, Tappable, Text, TOUCH_TARGET } from '@/ui';

const CHOICES = [
  { value: true, suffix: 'si', labelKey: 'consent.answerYes', fill: T.teal },
  { value: false, suffix: 'no', labelKey: 'consent.answerNo', fill: T.tSecondary },
] as const;

type Props = {
  /** The document's title, by which a screen reader tells one pair of buttons from the next. */
  question: string;
  accepted: boolean | undefined;
  onAnswer: (accepted: boolean) => void;
  /** The buttons add "-si" and "-no" to it. */
  testIDPrefix: string;
};

/** "Sí" and "No", with neither chosen at first: a consent is never given by default. */
export function ConsentAnswerButtons({ question, accepted, onAnswer, testIDPrefix }: Props) {
  return (
    <Row role="radiogroup">
      {CHOICES.map(({ value, suffix, labelKey, fill }) => {
        const isChosen = accepted === value;
        return (
          <Tappable
            key={suffix}
            role="radio"
            label={joinFilled(': ', [question, t(labelKey)])}
            aria-checked={isChosen}
            testID={`${testIDPrefix}-${suffix}`}
            onPress={() => onAnswer(value)}
            style={[
              styles.button,
              isChosen && { backgroundColor: fill, borderColor: 'transparent' },
            ]}
          >
            <Text variant="strong" color={isChosen ? T.bg : T.tSecondary}>
              {t(labelKey)}
            </Text>
          </Tappable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderRadius: radius.field,
    borderWidth: 1,
    borderColor: T.borderStrong,
  },
});
