// What the native side knows of a view that React made.

export interface View {
  tag: number;
  name: string;
  props: Record<string, any>;
  children: View[];
  /** React's own name for the view, which events carry back. */
  handle: unknown;
}

export interface Point {
  x: number;
  y: number;
}

export const isModal = ({ name, props }: View) => /ModalHostView$/.test(name) && props.visible !== false;
export const isText = ({ name }: View) => /^(RCTText|Paragraph)$/.test(name);
export const isField = ({ name }: View) => /TextInput/.test(name);
export const isScroll = ({ name }: View) => /ScrollView$/.test(name);
export const textOf = (view: View): string =>
  view.name === 'RCTRawText' ? (view.props.text ?? '') : view.children.map(textOf).join('');

export function* within(views: View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* within(view.children);
  }
}
