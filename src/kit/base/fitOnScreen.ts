interface Size {
  width: number;
  height: number;
}

/** Right under the anchor, or moved up and left just enough to stay on the screen. */
export const fitOnScreen = (anchor: Size & { x: number; y: number }, menu: Size, screen: Size) => ({
  left: Math.max(0, Math.min(anchor.x, Math.floor(screen.width - menu.width))),
  top: Math.max(0, Math.min(anchor.y + anchor.height, screen.height - menu.height)),
});
