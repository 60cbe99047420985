import { useEffect, useState } from 'react';

import type { DocumentFile } from '@/platform/documents/DocumentPages';
import { loadViewerPage } from '@/platform/documents/loadViewerPage';
import { readBase64 } from '@/platform/files';

import { discardDownload, downloadFile } from '../files/downloads';

type Document = { kind: 'loading' | 'failed' } | (DocumentFile & { uri: string });

/** The signature may come anywhere in the first kilobyte. */
function isPdf(base64: string): boolean {
  return atob(base64.slice(0, 1368)).includes('%PDF-');
}

/** The content tells the kind: file names and stated types are whatever the uploader's phone said. */
async function readDocument(uri: string): Promise<Document> {
  const [base64, viewerPage] = await Promise.all([readBase64(uri), loadViewerPage()]);
  return { kind: isPdf(base64) ? 'pdf' : 'picture', base64, viewerPage, uri };
}

/** Downloads afresh, since a document sent again keeps its address, and keeps the copy only while it is shown. */
export function useDocument(url: string): Document {
  const [document, setDocument] = useState<Document>({ kind: 'loading' });

  useEffect(() => {
    let isShown = true;
    const download = downloadFile(url);
    void download
      .then(readDocument)
      .catch((): Document => ({ kind: 'failed' }))
      .then((result) => isShown && setDocument(result));
    return () => {
      isShown = false;
      download.then(discardDownload, () => {});
    };
  }, [url]);

  return document;
}
