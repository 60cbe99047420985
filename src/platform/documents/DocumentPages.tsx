import { WebFrame } from '../WebFrame';
import { readPdfLibrary } from './pdfLibrary';

/** Android runs each message as a script, so a large file travels in pieces. */
const PIECE_LENGTH = 512 * 1024;

export type DocumentFile = {
  kind: 'pdf' | 'picture';
  base64: string;
  /** What draws it, from `loadViewerPage`. */
  viewerPage: string;
};

async function sendFiles(file: DocumentFile, post: (message: string) => void): Promise<void> {
  const library = file.kind === 'pdf' ? await readPdfLibrary() : [];
  const files = new Map(library).set('document', file.base64);
  for (const [name, base64] of files) {
    for (let start = 0; start < base64.length; start += PIECE_LENGTH) {
      post(`${name} ${base64.slice(start, start + PIECE_LENGTH)}`);
    }
  }
  post(`draw ${file.kind}`);
}

type DocumentPagesProps = {
  file: DocumentFile;
  title: string;
  /** Called when the first page shows. */
  onLoad: () => void;
  onError: () => void;
  testID?: string;
};

/**
 * A picture, or the pages of a PDF one under the other, in a web view, which zooms by pinching.
 * Android's draws no PDF by itself, so pdf.js does.
 */
export function DocumentPages({ file, title, onLoad, onError, testID }: DocumentPagesProps) {
  function handleMessage(message: string, reply: (message: string) => void) {
    if (message === 'ready') sendFiles(file, reply).catch(onError);
    if (message === 'drawn') onLoad();
    if (message === 'failed') onError();
  }

  return (
    <WebFrame
      testID={testID}
      title={title}
      html={file.viewerPage}
      onMessage={handleMessage}
      onError={onError}
    />
  );
}
