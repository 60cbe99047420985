/*
 * Shows the configuration page: links to further screens, two spreadsheet downloads and the recent
 * use of AI checks. The links are plain data, translated while rendering. Each export button runs
 * a mutation of its own and the usage block a query of its own, so the rest of the page stands
 * before the usage has arrived.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { adminExportApi } from '@/api-client';
import { t } from '@/i18n';
import { groupDigits } from '@/lib/intl';
import { aiUsageQuery } from '@/queries/operations';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, downloadExport, KPI, LinkMenu, Row, Section, useAlertingMutation } from '@/ui';

import { CONFIG_LINKS } from './configLinks';

/**
 * The heading in AiUsage says 30 days as fixed text, so the two have to change together.
 */
const USAGE_DAYS = 30;

export function AdminConfigScreen() {
  return (
    <BackScreen
      title="Configuració"
      largeTitle={t('admin.config.title')}
      subtitle={t('admin.config.subtitle')}
      fallback={routes.admin.home}
      gap="xl"
    >
      <LinkMenu
        links={CONFIG_LINKS.map(({ labelKey, descKey, icon, route }) => ({
          label: t(labelKey),
          sub: t(descKey),
          featherIcon: icon,
          // push keeps this page beneath the new one, so going back returns here.
          onPress: () => router.push(route),
        }))}
      />
      <Section title={t('adminExport.title')}>
        <Row wrap>
          <ExportButton kind="insurance" path={adminExportApi.insurancePath()} />
          <ExportButton kind="billing" path={adminExportApi.billingPath()} />
        </Row>
      </Section>
      <AiUsage />
    </BackScreen>
  );
}

/**
 * Being a component of its own gives each file its own mutation: a download shows as loading on
 * its own button alone. kind names the file, the label and the test id, so 'billing' gives
 * billing.xlsx, adminExport.billing and export-billing.
 */
function ExportButton({ kind, path }: { kind: 'insurance' | 'billing'; path: string }) {
  const download = useAlertingMutation({
    mutationFn: () => downloadExport(path, `${kind}.xlsx`),
    errorAlert: { serverMessage: false },
  });

  return (
    <Button
      variant="outline"
      icon="download"
      loading={download.isPending}
      onPress={() => download.mutate()}
      testID={`export-${kind}`}
    >
      {t(`adminExport.${kind}`)}
    </Button>
  );
}

function AiUsage() {
  // Until there is an answer, usage is undefined and the figures show a dash. A real zero shows as
  // 0 and $0.00.
  const { data: usage } = useQuery(aiUsageQuery(USAGE_DAYS));
  // Number makes this a sum even if the counts come as text: 12000 and 345 give 12345, where
  // joined strings would give 12000345.
  const tokens = Number(usage?.input_tokens ?? 0) + Number(usage?.output_tokens ?? 0);

  return (
    <Section title="Validacions IA · últims 30 dies">
      <Row reflow align="stretch">
        <KPI label="Validacions" value={usage?.count ?? '—'} />
        <KPI
          label="Cost (USD)"
          value={usage?.cost_usd == null ? '—' : `$${Number(usage.cost_usd).toFixed(2)}`}
          sub={usage ? `${groupDigits(tokens)} tokens` : undefined}
        />
      </Row>
    </Section>
  );
}
