import { WebFrame } from '../WebFrame';
import { readPdfLibrary } from './pdfLibrary';
import { VIEWER_PAGE } from './viewerPage';

/** Android runs each message as a script, so a large file travels in pieces. */
const PIECE_LENGTH = 512 * 1024;

async function sendFiles(pdf: string, post: (message: string) => void): Promise<void> {
  const files = new Map(await readPdfLibrary()).set('document', pdf);
  for (const [name, base64] of files) {
    for (let start = 0; start < base64.length; start += PIECE_LENGTH) {
      post(`${name} ${base64.slice(start, start + PIECE_LENGTH)}`);
    }
  }
  post('draw');
}

type PdfPagesProps = {
  base64: string;
  title: string;
  /** Called when the first page shows. */
  onLoad: () => void;
  onError: () => void;
  testID?: string;
};

/** The pages of a PDF, one under the other. Android's web view draws no PDF by itself, so pdf.js does. */
export function PdfPages({ base64, title, onLoad, onError, testID }: PdfPagesProps) {
  function handleMessage(message: string, reply: (message: string) => void) {
    if (message === 'ready') sendFiles(base64, reply).catch(onError);
    if (message === 'drawn') onLoad();
    if (message === 'failed') onError();
  }

  return (
    <WebFrame
      testID={testID}
      title={title}
      html={VIEWER_PAGE}
      onMessage={handleMessage}
      onError={onError}
    />
  );
}
