import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getMediaUrl } from '@/api-client';
import { t } from '@/i18n';
import { type DocumentFile, DocumentPages } from '@/platform/documents/DocumentPages';
import { Picture } from '@/platform/Picture';

import { SafeSpinner } from '../primitives/SafeSpinner';
import { T } from '../theme/palette';
import { useDocument } from './useDocument';

type DocumentViewProps = {
  /** A path on the back end, or a full address. */
  path: string;
  /** The file was refused, never came, or is neither a picture nor a PDF. The view then stays black. */
  onError?: () => void;
};

type DocumentPictureProps = {
  file: DocumentFile & { uri: string };
  onLoad: () => void;
  onError: () => void;
};

/** A web view reads fewer formats than the phone does (not HEIC, for one). Those show without zoom. */
function DocumentPicture({ file, onLoad, onError }: DocumentPictureProps) {
  const [isZoomable, setZoomable] = useState(true);

  return isZoomable ? (
    <DocumentPages
      testID="document-picture"
      title={t('media.document')}
      file={file}
      onLoad={onLoad}
      onError={() => setZoomable(false)}
    />
  ) : (
    <Picture
      testID="document-plain-picture"
      accessibilityLabel={t('media.document')}
      source={{ uri: file.uri }}
      cachePolicy="none"
      contentFit="contain"
      transition={150}
      style={styles.picture}
      onLoad={onLoad}
      onError={onError}
    />
  );
}

function LoadedDocument({ url, onError }: { url: string } & Pick<DocumentViewProps, 'onError'>) {
  const document = useDocument(url);
  const [drawing, setDrawing] = useState<'pending' | 'done' | 'failed'>('pending');
  const hasFailed = document.kind === 'failed' || drawing === 'failed';

  const reportFailure = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (hasFailed) reportFailure();
  }, [hasFailed]);

  if (hasFailed) return null;
  const outcome = { onLoad: () => setDrawing('done'), onError: () => setDrawing('failed') };

  return (
    <>
      {document.kind === 'pdf' && (
        <DocumentPages
          testID="document-pdf"
          title={t('media.document')}
          file={document}
          {...outcome}
        />
      )}
      {document.kind === 'picture' && <DocumentPicture file={document} {...outcome} />}
      {drawing === 'pending' && (
        <View style={styles.waiting}>
          <SafeSpinner testID="document-loading" size="large" color={T.teal} />
        </View>
      )}
    </>
  );
}

/** Fills its parent with a protected picture or PDF, drawn inside the app: nothing goes to an outside viewer. */
export function DocumentView({ path, onError }: DocumentViewProps) {
  const url = getMediaUrl(path);
  return (
    <View testID="document-view" style={styles.view}>
      {url ? <LoadedDocument key={url} url={url} onError={onError} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: 'black' },
  picture: { flex: 1 },
  waiting: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
