/** Over everything, clear of the tab bar. */
export const bannerPlace = {
  position: 'absolute',
  bottom: 120,
  width: '80%',
  marginHorizontal: '10%',
  minHeight: 60,
  zIndex: 9999,
} as const;
