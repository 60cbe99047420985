/**
 * The page that draws a document. It may reach no network, so the host posts it everything:
 *
 *   page: "ready"
 *   host: "<file name> <piece in Base64>" …, then "draw pdf" or "draw picture"
 *   page: "drawn" or "failed"
 *
 * The script is a text because Hermes keeps no source of a function to hand over.
 */
export const VIEWER_PAGE = `<!DOCTYPE html>
<html lang="ca">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline' 'wasm-unsafe-eval' blob:; style-src 'unsafe-inline'; img-src blob: data:; font-src data:">
<style>
  body { margin: 0 auto; max-width: 900px; background: black; }
  div { position: relative; margin: 0 0 8px; background: white; }
  canvas { position: absolute; width: 100%; height: 100%; }
  img { display: block; width: 100%; height: 100vh; object-fit: contain; }
</style>
</head>
<body>
<script>
  // Finer than the screen, so that small print can be enlarged.
  const PAGE_PIXELS_WIDE = 1600;
  const MAX_PAGE_PIXELS = 8e6;
  const pieces = {};

  // pdf.js needs both, and the web view of a phone that gets no updates may lack them.
  Promise.withResolvers ??= function () {
    const made = {};
    made.promise = new this((resolve, reject) => Object.assign(made, { resolve, reject }));
    return made;
  };
  ArrayBuffer.prototype.transferToFixedLength ??= function (length) {
    return this.slice(0, length);
  };

  function tell(message) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
    else parent.postMessage(message, '*');
  }

  function bytesOf(name) {
    const text = atob(pieces[name].join(''));
    const bytes = new Uint8Array(text.length);
    for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i);
    return bytes;
  }

  function load(name) {
    return import(URL.createObjectURL(new Blob([bytesOf(name)], { type: 'text/javascript' })));
  }

  // Only the pages near the screen hold pixels, so a long document cannot exhaust the memory.
  function addPage(page) {
    const { width, height } = page.getViewport({ scale: 1 });
    const scale = Math.min(PAGE_PIXELS_WIDE / width, Math.sqrt(MAX_PAGE_PIXELS / (width * height)));
    const viewport = page.getViewport({ scale });
    const sheet = document.body.appendChild(document.createElement('div'));
    sheet.style.aspectRatio = width + ' / ' + height;
    let task;

    return new Promise((resolve, reject) => {
      new IntersectionObserver((changes) => {
        if (task) task.cancel();
        sheet.replaceChildren();
        if (!changes.pop().isIntersecting) return;
        const canvas = sheet.appendChild(document.createElement('canvas'));
        canvas.width = viewport.width;
        canvas.height = viewport.height;
        task = page.render({ canvas, viewport });
        task.promise.then(resolve, (error) => error.name === 'RenderingCancelledException' || reject(error));
      }, { root: document, rootMargin: '100% 0px' }).observe(sheet);
    });
  }

  async function drawPdf() {
    // With its worker loaded beside it, pdf.js starts no thread, which a page without an origin could not.
    const [pdfjs] = await Promise.all([load('library'), load('worker')]);
    const pdf = await pdfjs.getDocument({
      data: bytesOf('document'),
      useWorkerFetch: false,
      BinaryDataFactory: class {
        async fetch({ filename }) {
          return bytesOf(filename);
        }
      },
    }).promise;
    delete pieces.document;
    const numbers = Array.from({ length: pdf.numPages }, (_, index) => index + 1);
    const pages = await Promise.all(numbers.map((number) => pdf.getPage(number)));
    await Promise.any(pages.map(addPage));
  }

  async function drawPicture() {
    const picture = new Image();
    picture.alt = '';
    picture.src = URL.createObjectURL(new Blob([bytesOf('document')]));
    await new Promise((resolve, reject) => Object.assign(picture, { onload: resolve, onerror: reject }));
    delete pieces.document;
    document.body.append(picture);
  }

  // Captured, because Android's web view delivers to the document and a browser to the window.
  window.addEventListener('message', ({ data }) => {
    const [name, piece] = data.split(' ');
    if (name === 'draw') {
      return (piece === 'pdf' ? drawPdf() : drawPicture()).then(() => tell('drawn'), () => tell('failed'));
    }
    (pieces[name] = pieces[name] || []).push(piece);
  }, true);

  window.addEventListener('load', () => tell('ready'));
</script>
</body>
</html>`;
