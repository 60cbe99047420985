import { useState } from 'react';

import { t } from '@/i18n';
import { DocumentView, EmptyState, FullScreenViewer } from '@/ui';

type Props = {
  /** A path on the back end, or a full address. */
  apiPath?: string | null;
  visible: boolean;
  onClose: () => void;
};

/** Shows, over the whole screen, a file that only a signed-in user may fetch. Each opening fetches it anew. */
export function ProtectedFileViewer({ apiPath, visible, onClose }: Props) {
  if (!visible) return null;

  return (
    <FullScreenViewer closeTestID="protected-file-close" onClose={onClose}>
      {apiPath ? <ProtectedFile key={apiPath} path={apiPath} /> : <EmptyState text="—" />}
    </FullScreenViewer>
  );
}

function ProtectedFile({ path }: { path: string }) {
  const [failed, setFailed] = useState(false);
  if (!failed) return <DocumentView path={path} onError={() => setFailed(true)} />;

  return (
    <EmptyState
      icon="alert-triangle"
      tone="gold"
      title={t('visorFitxer.errorTitol')}
      text={t('visorFitxer.errorCos')}
      testID="protected-file-error"
    />
  );
}
