/*
 * Lists the league's categories in one card, each with its free places and a line that splits them
 * into field players and goalkeepers. The caller passes a list that isn't empty; with none, only
 * the title and the introduction would show.
 */
import type { PublicCategoryPlaces } from '@/api-client';
import { t } from '@/i18n';
import { textDePlacesLliures } from '@/lib/places';
import { joinWithDots } from '@/lib/text';
import { Card, Column, Divider, Section, Text } from '@/ui';

import { TitleWithPlaces } from './TitleWithPlaces';

export function LeaguePlaces({ categories }: { categories: readonly PublicCategoryPlaces[] }) {
  return (
    <Section title={t('publicLeaguePlaces.title')}>
      <Card gap="md">
        <Text variant="small">{t('publicLeaguePlaces.intro')}</Text>
        {categories.map((category) => (
          <Column key={category.category_id} testID={`public-league-cat-${category.category_id}`}>
            <Divider />
            <TitleWithPlaces
              title={category.category_name}
              places={textDePlacesLliures(category.free, category.total)}
            />
            <Text variant="caption" tone="tertiary">
              {detailLine(category)}
            </Text>
          </Column>
        ))}
      </Card>
    </Section>
  );
}

/**
 * A count of 0 is shown as 0, and only a missing one becomes a dash. The birth years need both
 * ends: 2015 to 2016 adds them, while 2015 alone leaves just the split.
 */
function detailLine(category: PublicCategoryPlaces): string {
  const { free_field, free_goalkeepers, birth_year_from: from, birth_year_to: to } = category;
  return joinWithDots(
    t('publicLeaguePlaces.split', { field: free_field ?? '—', gk: free_goalkeepers ?? '—' }),
    from != null && to != null && t('publicLeaguePlaces.years', { from, to }),
  );
}
