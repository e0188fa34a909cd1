/*
 * Draws a PDF in the browser with pdf.js, each page on a canvas of its own inside one scrolling
 * box. For each `uri` the effect starts a worker, loads the file, reports it as loaded and only
 * then lets `drawPages` add the pages in turn. The flag `isGone` ties the two together: the
 * cleanup sets it, and the drawing asks it before it touches the box.
 */
import { getDocument, PDFWorker, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { PdfPagesProps } from './PdfPages';

async function drawPages(file: PDFDocumentProxy, box: HTMLElement, isGone: () => boolean) {
  for (let number = 1; number <= file.numPages && !isGone(); number++) {
    const page = await file.getPage(number);
    const paper = page.getViewport({ scale: 1 });
    // The smaller ratio shows the whole page: 600 by 800 in a box of 300 by 600 gives 0.5, not
    // 0.75.
    const scale = Math.min(box.clientWidth / paper.width, box.clientHeight / paper.height);
    const sharpness = window.devicePixelRatio || 1;
    // The canvas holds as many pixels as the screen can show, while its style keeps the plain
    // width: at a ratio of 2 that page has 600 pixels across 300.
    const viewport = page.getViewport({ scale: scale * sharpness });
    const canvas = document.createElement('canvas');
    canvas.width = viewport.width;
    canvas.height = viewport.height;
    canvas.setAttribute('role', 'img');
    canvas.setAttribute('aria-label', `Page ${number} of ${file.numPages}`);
    canvas.style.cssText = `display:block;margin:0 auto 10px;background:white;width:${paper.width * scale}px`;
    // The box may have been emptied while `getPage` was awaited; a page added now would stand
    // among those of the next document.
    if (isGone()) return;
    box.append(canvas);
    await page.render({ canvas, viewport }).promise;
  }
}

export default function PdfPages({ uri, onLoaded, onFailed }: PdfPagesProps) {
  const box = useRef<HTMLDivElement>(null);
  // Effect events call the latest callbacks without being dependencies, so a parent that renders
  // anew doesn't load the document again.
  const loaded = useEffectEvent(onLoaded);
  const failed = useEffectEvent(onFailed);

  useEffect(() => {
    const pages = box.current!;
    let isGone = false;
    const port = new Worker(new URL('./pdfWorker', window.location.href));
    const loading = getDocument({ url: uri, worker: PDFWorker.create({ port }) });
    loading.promise
      .then(file => {
        if (isGone) return;
        loaded();
        return drawPages(file, pages, () => isGone);
      })
      .catch(() => !isGone && failed());
    // The flag comes first, so that work broken off by `destroy` isn't reported as a failure. The
    // worker ends only once `destroy` has settled, as that still speaks to it.
    return () => {
      isGone = true;
      void loading.destroy().finally(() => port.terminate());
      pages.replaceChildren();
    };
  }, [uri]);

  return <div ref={box} tabIndex={0} style={{ flex: 1, width: '100%', overflow: 'auto' }} />;
}
