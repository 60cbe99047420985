/*
 * Previews a club's badge and offers to upload, change or remove it. It keeps no state: the parent
 * supplies the path, progress and error, and gets back the address of the picked image or the wish
 * to remove.
 */
import { t } from '@/i18n';
import {
  alertError,
  ClubBadge,
  Column,
  DangerButton,
  ErrorLine,
  pickImages,
  Row,
  SafeSpinner,
  SecondaryButton,
  Text,
} from '@/ui';

import { isUploadedBadge } from './badgeFile';

type Props = {
  name: string;
  colors: string;
  badgePath: string | null;
  busy: boolean;
  error: string | null;
  onPick: (uri: string) => void;
  onRemove: () => void;
};

/**
 * A spinner takes the place of the buttons while busy, so a second upload or removal can't start
 * meanwhile.
 */
export function ClubBadgePicker({ name, colors, busy, error, ...actions }: Props) {
  return (
    <Column>
      <Row gap="md">
        <ClubBadge
          name={name}
          colors={colors}
          badgePath={actions.badgePath}
          size={48}
          testID="club-badge-preview"
        />
        {busy ? <SafeSpinner /> : <BadgeButtons {...actions} />}
      </Row>
      {error ? <ErrorLine testID="club-badge-error">{error}</ErrorLine> : null}
      <Text variant="caption" tone="tertiary">
        {t('admin.clubBadge.hint')}
      </Text>
    </Column>
  );
}

function BadgeButtons({
  badgePath,
  onPick,
  onRemove,
}: Pick<Props, 'badgePath' | 'onPick' | 'onRemove'>) {
  function pick() {
    // With no image picked the list is empty and nothing happens. A picture that can't be read
    // rejects the promise, and the second handler alerts.
    pickImages({ quality: 1, square: true }).then(
      ([image]) => image && onPick(image.uri),
      () => alertError(),
    );
  }

  return (
    <Row flex wrap>
      <SecondaryButton size="$3" onPress={pick} testID="club-badge-pick">
        {t(badgePath ? 'admin.clubBadge.change' : 'admin.clubBadge.upload')}
      </SecondaryButton>
      {isUploadedBadge(badgePath) ? (
        <DangerButton size="$3" onPress={onRemove} testID="club-badge-remove">
          {t('admin.clubBadge.remove')}
        </DangerButton>
      ) : null}
    </Row>
  );
}
