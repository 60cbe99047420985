/*
 * Shows the group that a player already belongs to: its name and state, the code to invite others,
 * the members and what is known of the draft. The group is passed in apart from the model, so
 * these parts can rely on having one, while the model adds the sizes, the draft and the leave
 * action. The two cards below the heading only need the group.
 */
import { StyleSheet } from 'react-native';

import { unwrapList, type LeagueGroupDetail } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { shareText } from '@/platform/share';
import { Button, Card, Column, Eyebrow, T, Text } from '@/ui';

import { DraftPlan } from '../DraftPlan';
import { groupCountLine, groupStateLine } from '../groups/groupTexts';
import { groupSubtitle } from './groupRules';
import type { LeagueGroupModel } from './useLeagueGroup';

type GroupProps = { group: LeagueGroupDetail };

export function CurrentGroup({ model, group }: GroupProps & { model: LeagueGroupModel }) {
  // Undefined when there is no draft or when it has no date yet; either way the note without a
  // date is shown.
  const draftDate = model.draft?.draft_date;

  // Leaving is disabled while model.isChanging is true, so a second press can't start another
  // change on top of the first.
  return (
    <>
      <Eyebrow tone="accent">{groupSubtitle(group, model.sizes)}</Eyebrow>
      <Card gap="xs">
        <Text variant="title">{group.name}</Text>
        <Text variant="strong" tone="accent">
          {groupCountLine(group)}
        </Text>
        <Text variant="small">{groupStateLine(group)}</Text>
      </Card>
      <CodeCard group={group} />
      <MembersCard group={group} />
      <Text variant="small" italic testID="league-group-draft">
        {draftDate
          ? t('leagueGroup.draftNoteDated', { date: formatDate(draftDate) })
          : t('leagueGroup.draftNote')}
      </Text>
      <DraftPlan draft={model.draft} testID="league-group-draft-plan" />
      <Button variant="ghost" full disabled={model.isChanging} onPress={model.leave}>
        {t('leagueGroup.leaveCta')}
      </Button>
    </>
  );
}

function CodeCard({ group: { name, join_code } }: GroupProps) {
  // Used by both the code card and the button below it. The catch is also needed because nobody
  // awaits this promise: without it, a failure would surface as an unhandled rejection.
  function share() {
    // The code stays on screen to be copied, so a share sheet that fails needs no message.
    shareText(t('leagueGroup.shareMessage', { name, code: join_code })).catch(() => undefined);
  }

  // The code is selectable, which is what allows copying it by hand when sharing doesn't work.
  return (
    <Card gap="md">
      <Text variant="label">{t('leagueGroup.codeLabel')}</Text>
      <Card tint={T.tealSoft} borderColor={T.borderTeal} onPress={share} testID="league-group-code">
        <Text variant="display" tone="accent" align="center" selectable style={styles.code}>
          {join_code}
        </Text>
      </Card>
      <Text variant="small">{t('leagueGroup.codeHint')}</Text>
      <Button variant="outline" icon="share-2" full onPress={share}>
        {t('leagueGroup.shareCta')}
      </Button>
    </Card>
  );
}

/**
 * Members appear in the order received. The player's own entry gets stronger text and a suffix, so
 * it doesn't depend on colour alone. Without a known creator that line is left out. The key is
 * player_id because two members may share a name.
 */
function MembersCard({ group: { created_by, members } }: GroupProps) {
  return (
    <Card gap="sm">
      <Column gap="xxs">
        <Text variant="label">{t('leagueGroup.membersTitle')}</Text>
        {created_by ? (
          <Text variant="caption">{t('leagueGroup.createdBy', { name: created_by })}</Text>
        ) : null}
      </Column>
      {unwrapList(members).map(({ player_id, player_name, is_you }) => (
        <Text
          key={player_id}
          variant={is_you ? 'strong' : 'body'}
          tone={is_you ? 'primary' : 'secondary'}
          testID={`league-group-member-${player_id}`}
        >
          · {player_name}
          {is_you ? ` (${t('leagueGroup.you')})` : null}
        </Text>
      ))}
    </Card>
  );
}

/**
 * Spaces out the characters of the code so that they are easier to read aloud or copy.
 */
const styles = StyleSheet.create({
  code: { letterSpacing: 4 },
});
