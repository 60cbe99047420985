/*
 * Turns typed text into a short list of players to add. The trimmed text is debounced, the
 * debounced term drives the query, and suggestionsOf drops from its answer the players already
 * listed. Pressing a suggestion hands it to the parent and empties the field, which closes the
 * list.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { t } from '@/i18n';
import { candidateSearchQuery } from '@/queries/observations';
import { ListCard, ListRow, SearchField, Section, useDebouncedValue } from '@/ui';

import { MIN_SEARCH_LENGTH, type NamedPlayer, suggestionsOf } from './recipientRules';

const TYPING_PAUSE_MS = 300;

type Props = { listed: readonly NamedPlayer[]; onAdd: (player: NamedPlayer) => void };

export function PlayerSearch({ listed, onAdd }: Props) {
  const [text, setText] = useState('');
  const typed = text.trim();
  const term = useDebouncedValue(typed, TYPING_PAUSE_MS);
  // The typed text counts too, so that clearing the field hides the suggestions at once.
  const isSearching = term.length >= MIN_SEARCH_LENGTH && typed.length >= MIN_SEARCH_LENGTH;
  const { data: found } = useQuery({ ...candidateSearchQuery(term), enabled: isSearching });

  // Emptying the field makes typed too short at once, so the list closes although term still holds
  // the old word for up to 300 ms.
  function add(player: NamedPlayer) {
    onAdd(player);
    setText('');
  }

  // While term lags behind typed, an empty list shows no text: its result answers the older word,
  // not the one on screen.
  return (
    <Section title={t('publicar.addPlayers')}>
      <SearchField
        value={text}
        onChangeText={setText}
        placeholder={t('publicar.searchPlaceholder')}
        testID="publicar-search"
      />
      {isSearching && found ? (
        <ListCard emptyText={term === typed ? t('publicar.noMatches') : undefined}>
          {suggestionsOf(found, listed).map((player) => (
            <ListRow
              key={player.id}
              icon="plus"
              title={player.name}
              chevron={false}
              onPress={() => add(player)}
              testID={`publicar-add-${player.id}`}
            />
          ))}
        </ListCard>
      ) : null}
    </Section>
  );
}
