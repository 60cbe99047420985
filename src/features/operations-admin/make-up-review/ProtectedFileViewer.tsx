import { useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { DocumentView, EmptyState, IconButton, radius, space, TOUCH_TARGET, useInsets } from '@/ui';

type Props = {
  /** A path on the back end, or a full address. */
  apiPath?: string | null;
  visible: boolean;
  onClose: () => void;
};

/** Shows, over the whole screen, a file that only a signed-in user may fetch. Each opening fetches it anew. */
export function ProtectedFileViewer({ apiPath, visible, onClose }: Props) {
  const { top, bottom } = useInsets();
  if (!visible) return null;

  return (
    <Modal
      animationType="slide"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={[styles.viewer, { paddingTop: top, paddingBottom: bottom }]}>
        {apiPath ? <ProtectedFile key={apiPath} path={apiPath} /> : <EmptyState text="—" />}
        <View style={[styles.close, { top: top + space.md }]}>
          <IconButton
            icon="x"
            variant="plain"
            tone="primary"
            size={TOUCH_TARGET}
            label={t('common.close')}
            onPress={onClose}
            testID="protected-file-close"
          />
        </View>
      </View>
    </Modal>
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

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: 'black' },
  close: {
    position: 'absolute',
    right: space.lg,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
