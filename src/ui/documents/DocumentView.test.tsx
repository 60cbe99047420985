/*
 * Plays both the server and the viewer page around `DocumentView`. Each test serves a file, sends
 * the messages the page would send, and then checks what the page was handed, what is on screen
 * and which files remain on the device.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@test/fakes';
import { serveFile } from '@test/fileServer';

import { DocumentView } from './DocumentView';

const PATH = '/api/v1/recovery-requests/4/document';

/**
 * Sends a message as if from the page, in whichever form is mounted. The wait covers the download,
 * since neither form exists before it ends.
 */
async function pageSays(data: string) {
  await fireEvent(await screen.findByTestId(/^document-(pdf|picture)$/), 'message', {
    nativeEvent: { data },
  });
}

test('a PDF is handed whole to the viewer page, which sees neither its address nor the token', async () => {
  // About 800 kB, enough to need several messages. The accented letter takes two bytes, so
  // careless handling of text would show.
  const pdf = `%PDF-1.4 ${'pàgina '.repeat(100_000)}`;
  const requests = serveFile(pdf);
  await render(<DocumentView path={PATH} />);
  await pageSays('ready');
  await waitFor(() => expect(device.webViewMessages.at(-1)).toBe('draw pdf'));

  // The pieces are joined before they are decoded, so their order matters as well as their
  // content.
  const pieces = device.webViewMessages.filter((message) => message.startsWith('document '));
  expect(pieces.length).toBeGreaterThan(1);
  expect(
    Buffer.from(pieces.map((piece) => piece.split(' ')[1]).join(''), 'base64').toString(),
  ).toBe(pdf);
  expect(requests).toEqual([
    { url: `https://api.example.com${PATH}`, authorization: 'Bearer secret' },
  ]);
  expect(JSON.stringify(screen.getByTestId('document-pdf').props.source)).not.toMatch(
    /secret|example\.com/,
  );

  // Handing over the data does not end the wait: the spinner stays until the page says it has
  // drawn.
  expect(screen.getByTestId('document-loading')).toBeOnTheScreen();
  await pageSays('drawn');
  expect(screen.queryByTestId('document-loading')).toBeNull();
});

test('a picture goes to the same page, which zooms, without the PDF library', async () => {
  serveFile('pixels');
  await render(<DocumentView path={PATH} />);
  await pageSays('ready');
  await waitFor(() =>
    expect(device.webViewMessages).toEqual([`document ${btoa('pixels')}`, 'draw picture']),
  );
});

test('a picture that the page cannot read is drawn from a copy that lasts only while it is shown', async () => {
  serveFile('pixels');
  await render(<DocumentView path={PATH} />);
  await pageSays('failed');
  const picture = await screen.findByTestId('document-plain-picture');
  expect([...device.files.keys()]).toEqual([picture.props.source.uri]);

  // Unmounting runs the cleanup in `useDocument`, which deletes the copy asynchronously, hence the
  // wait.
  await screen.unmount();
  await waitFor(() => expect(device.files.size).toBe(0));
});

// Failure comes from three places: the download, the PDF page, and the picture. Text without a PDF
// signature is taken for a picture, so it must fail twice, first in the zoomable page and then in
// the plain picture.
test.each([
  ['a refused file', '{}', 403, async () => {}],
  ['a broken PDF', '%PDF-', 200, () => pageSays('failed')],
  [
    'a file of another kind',
    'text',
    200,
    async () => {
      await pageSays('failed');
      await fireEvent(screen.getByTestId('document-plain-picture'), 'error');
    },
  ],
])('%s is reported, and the spinner stops', async (_case, content, status, fail) => {
  serveFile(content, status);
  const onError = jest.fn();
  await render(<DocumentView path={PATH} onError={onError} />);
  await fail();

  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1));
  expect(screen.queryByTestId('document-loading')).toBeNull();
});
