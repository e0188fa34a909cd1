import type { Phone } from './phone';
import type { View } from './view';

/** What native views say by themselves, once they stand on the screen. */
export function greet({ views, thread, network, screen }: Phone, view: View) {
  const { name, props } = view;
  const { width, height, top, bottom } = screen;

  if (name === 'RNCSafeAreaProvider') {
    const insets = { top, bottom, left: 0, right: 0 };
    views.send(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
  }
  if (/^RNS(Modal)?Screen$/.test(name)) {
    views.send(view, 'topWillAppear');
    thread.after(300, () => views.send(view, 'topAppear'));
  }
  if (name === 'RNCWebView') {
    const url = props.newSource?.uri ?? 'about:blank';
    const page = { url, title: '', canGoBack: false, canGoForward: false };
    views.send(view, 'topLoadingStart', { ...page, loading: true, navigationType: 'other' });
    thread.after(300, () => views.send(view, 'topLoadingFinish', { ...page, loading: false }));
  }
  if (name === 'RNPDFPdfView') {
    thread.after(100, () => views.send(view, 'topChange', { message: 'loadComplete|3|612|792' }));
  }
  if (name === 'ViewManagerAdapter_ExpoImage') {
    const url = pictureOf(view);
    if (!url?.startsWith('http')) return;
    views.send(view, 'topLoadStart');
    network
      .ask('GET', url, [])
      .then(({ status }) => {
        if (status !== 200) throw new Error(`status ${status}`);
        views.send(view, 'topLoad', { cacheType: 'none', source: { url, width: 300, height: 200 } });
      })
      .catch(({ message }) => views.send(view, 'topError', { error: message }));
  }
}

export const pictureOf = ({ props }: View): string | undefined => {
  const [first] = [props.source, props.src].flat().filter(Boolean);
  return first?.uri ?? first;
};
