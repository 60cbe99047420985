/*
 * Lists the activities for administrators, with a search field and a row of bucket chips above
 * them. useActivityList owns the search, the bucket and the filtered result, so the subtitle
 * counts what is shown and not all that exists. There are two ways to create: the notice at the
 * top opens the wizard, while the screen's own create action opens a sheet for a bare activity.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { ChipChoice, CrudScreen, ListCard, Notice, SearchField } from '@/ui';

import { ActivityRow } from './ActivityRow';
import { NewActivitySheet, useNewActivity } from './NewActivitySheet';
import { useActivityList } from './useActivityList';

export function AdminActivitiesScreen() {
  const list = useActivityList();
  // Held by the screen and not by the sheet, so that the create action and the sheet share one
  // state.
  const creation = useNewActivity();

  return (
    <CrudScreen
      refreshable
      title={t('admin.activities')}
      subtitle={t('admin.activitats.configuredCount', { count: list.shown.length })}
      createLabel={t('admin.activitats.new')}
      onBack={useTornarEnrere(routes.admin.home)}
      onCreate={() => creation.open()}
      loading={list.isLoading}
      ownCard
      headerContent={
        <>
          <Notice
            testID="wizard-entry"
            icon="zap"
            title={t('admin.novaActivitat.entryCta')}
            text={t('admin.novaActivitat.entryHint')}
            onPress={() => router.push(routes.admin.newActivity)}
          />
          <SearchField
            testID="cerca-activitats"
            placeholder={t('admin.activitats.searchByName')}
            value={list.search}
            onChangeText={list.setSearch}
          />
          <ChipChoice
            size="sm"
            options={list.bucketOptions}
            value={list.bucket}
            onChange={list.setBucket}
          />
        </>
      }
      sheet={<NewActivitySheet creation={creation} />}
    >
      <ListCard emptyText={t('common.noData')}>
        {list.shown.map((activity) => (
          <ActivityRow key={activity.id} activity={activity} />
        ))}
      </ListCard>
    </CrudScreen>
  );
}
