/*
 * Shows a player's current health, a button to change it and the history of earlier entries. One
 * query supplies both parts, while the editor from useHealthChange is shared by the button, which
 * opens it, and the sheet, which shows it. A link may name one history entry, which is then marked
 * in the list. A failed load and an empty answer get different texts in both places, so that an
 * error never reads as a clean record.
 */
import { useQuery } from '@tanstack/react-query';

import { unwrapList, type PlayerHealth } from '@/api-client';
import { t } from '@/i18n';
import { formatDate, formatTime } from '@/lib/dates';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { joinFilled } from '@/lib/text';
import { playerHealthQuery } from '@/queries/players';
import { useObjectiuDeLaRuta } from '@/shell/highlight/useObjectiuDeLaRuta';
import {
  Button,
  Card,
  Column,
  Divider,
  Dot,
  Eyebrow,
  IconBox,
  ListCard,
  Row,
  Section,
  T,
  Text,
  ValueRow,
  withAlpha,
} from '@/ui';

import { LinkableRow, LinkableScreen } from '../frame/LinkableScreen';
import { useFilePlayerId } from '../frame/useFilePlayer';
import { ChangeHealthSheet } from './ChangeHealthSheet';
import { injuryDetails, statusColor, statusIcon } from './healthRules';
import { useHealthChange } from './useHealthChange';

export function HealthScreen() {
  const { playerId, enabled } = useFilePlayerId();
  // The query waits for enabled, and the button below is disabled by the same flag, so nothing is
  // read or changed before the file has a usable player id.
  const health = useQuery({ ...playerHealthQuery(playerId), enabled });
  // Compared below with Number(entry.id), so an entry is matched by number even if its id arrives
  // as text.
  const targetId = useObjectiuDeLaRuta('health');
  const editor = useHealthChange(playerId);
  // Chooses between the load error and the text for no record, but only where there is nothing to
  // show; data that is present is still drawn.
  const failed = hasLoadFailed(health);
  const current = health.data?.current;
  const history = unwrapList(health.data?.history);

  return (
    <LinkableScreen loading={isFirstLoad(health)}>
      {current ? (
        <CurrentStatus health={current} />
      ) : (
        <Card gap="sm">
          <Eyebrow>{t('health.currentStatus')}</Eyebrow>
          <Text tone="secondary">{t(failed ? 'common.loadError' : 'health.noHealthRecord')}</Text>
        </Card>
      )}
      <Button full size="lg" icon="edit-2" disabled={!enabled} onPress={editor.open}>
        {t('health.changeStatus')}
      </Button>
      <Section
        title={t('health.viewHistory')}
        action={history.length > 0 && <Text variant="caption">{history.length} canvis</Text>}
      >
        {history.length === 0 && (
          <ListCard emptyText={t(failed ? 'common.loadError' : 'health.noHistory')} />
        )}
        {history.map((entry) => (
          <LinkableRow
            key={entry.id}
            actiu={Number(entry.id) === targetId}
            testID={`health-entry-${entry.id}`}
          >
            <HistoryRow entry={entry} />
          </LinkableRow>
        ))}
      </Section>
      <ChangeHealthSheet editor={editor} />
    </LinkableScreen>
  );
}

/**
 * The date line depends on injury_date alone, whatever the status is.
 */
function CurrentStatus({ health }: { health: PlayerHealth }) {
  const color = statusColor(health.status);
  // Empty for a fit player, and then the divider is left out too.
  const details = injuryDetails(health);
  // The tertiary colour stands for an unknown or unlisted status and gets the ordinary strong
  // border; any other colour tints the border at 0.35 alpha, so injured gets a faint red one.
  const borderColor = color === T.tTertiary ? T.borderStrong : withAlpha(color, 0.35);

  return (
    <Card gap="md" borderColor={borderColor} testID="health-current">
      <Eyebrow>{t('health.currentStatus')}</Eyebrow>
      <Row gap="md">
        <IconBox round ringed size={52} icon={statusIcon(health.status)} color={color} />
        <Column flex gap="xxs">
          <Text variant="title">{health.status_label}</Text>
          {health.injury_date ? (
            <Text variant="small">Des del {formatDate(health.injury_date)}</Text>
          ) : null}
        </Column>
      </Row>
      {details.length > 0 && <Divider />}
      {details.map((detail) => (
        <ValueRow key={detail.label} {...detail} />
      ))}
    </Card>
  );
}

/**
 * Injury type, notes and author are each left out when empty, so an entry may be no more than its
 * status and the time it was created.
 */
function HistoryRow({ entry }: { entry: PlayerHealth }) {
  return (
    <Card gap="xs">
      <Row reflow>
        <Dot color={statusColor(entry.status)} />
        <Text variant="strong" flex>
          {entry.status_label}
        </Text>
        <Text variant="caption" testID={`health-date-${entry.id}`}>
          {joinFilled(' ', [formatDate(entry.created_at), formatTime(entry.created_at)])}
        </Text>
      </Row>
      {entry.injury_type ? <Text>{entry.injury_type}</Text> : null}
      {entry.notes ? <Text variant="small">{entry.notes}</Text> : null}
      {entry.updated_by ? (
        <Text variant="caption" tone="tertiary">
          {t('health.changedBy')}: {entry.updated_by}
        </Text>
      ) : null}
    </Card>
  );
}
