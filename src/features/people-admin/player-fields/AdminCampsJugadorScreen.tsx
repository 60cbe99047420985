/*
 * Draws one admin screen with two tabs: a list of the academy's own player fields, and a form for
 * the labels of the built-in ones. Both hooks run on every render, whichever tab is open, so label
 * edits that are not yet saved survive a switch of tabs. The open tab decides which hook feeds the
 * loading and empty states, while the cap and the create button belong to the own fields alone.
 */
import { useState } from 'react';

import { t, tCode } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen, Notice, SegmentedControl } from '@/ui';

import { OwnFieldSheet } from './OwnFieldSheet';
import { SystemLabelsForm } from './SystemLabelsForm';
import { type OwnFields, useOwnFields } from './useOwnFields';
import { useSystemLabels } from './useSystemLabels';

/**
 * The const assertion keeps the two values as literals, and the type of the tab state is read from
 * them.
 */
const TABS = [
  { value: 'propis', label: t('admin.campsJugador.tabOwn') },
  { value: 'sistema', label: t('admin.campsJugador.tabSystem') },
] as const;

/** Shapes the player file: the academy's own fields, and the names of the fixed ones. */
export function AdminCampsJugadorScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]['value']>('propis');
  const fields = useOwnFields();
  const labels = useSystemLabels();

  const isOwn = tab === 'propis';
  const list = isOwn ? fields : labels;
  // Null on the system tab, and on the own tab until the counts have arrived. That hides the
  // subtitle and the cap notice but not the create button, which goes only once isFull is known to
  // be true.
  const capacity = isOwn ? fields.capacity : null;

  return (
    <CrudScreen
      title={t('admin.playerCustomFields')}
      titleTestID="admin-camps-jugador-title"
      subtitle={
        capacity && t('admin.campsJugador.subtitle', { count: capacity.count, max: capacity.max })
      }
      onBack={useTornarEnrere(routes.admin.home)}
      onCreate={isOwn && !capacity?.isFull ? fields.openCreate : undefined}
      loading={list.isLoading}
      empty={list.items.length === 0}
      emptyText={t('common.noData')}
      ownCard={!isOwn}
      headerContent={
        <>
          <SegmentedControl options={TABS} value={tab} onChange={setTab} />
          {isOwn ? (
            <Notice
              tone="warning"
              text={t('admin.campsJugador.noHealthData')}
              testID="camps-no-salut"
            />
          ) : (
            <Notice tone="neutral" text={t('admin.campsJugador.etiquetes.hint')} />
          )}
          {capacity?.isFull ? (
            <Notice
              tone="danger"
              text={t('admin.campsJugador.maxReached', { max: capacity.max })}
              testID="camps-sostre-ple"
            />
          ) : null}
        </>
      }
      sheet={<OwnFieldSheet fields={fields} />}
    >
      {isOwn ? <OwnFieldRows fields={fields} /> : <SystemLabelsForm labels={labels} />}
    </CrudScreen>
  );
}

/**
 * Deleting is offered only for a count of exactly 0. A field served without a count reads as 0 in
 * its meta line, yet gets no delete action.
 */
function OwnFieldRows({ fields }: { fields: OwnFields }) {
  return fields.items.map((field) => (
    <CrudRow
      key={field.id}
      title={field.label}
      meta={joinWithDots(
        tCode('admin.campsJugador.types', field.type),
        t('admin.campsJugador.usageMeta', { count: field.values_count ?? 0 }),
      )}
      metaLines={2}
      badge={field.is_active ? null : t('admin.campsJugador.inactiveBadge')}
      last={field === fields.items.at(-1)}
      onPress={() => fields.openEdit(field)}
      onDelete={field.values_count === 0 ? () => fields.remove(field.id) : undefined}
      testID={`camp-row-${field.id}`}
    />
  ));
}
