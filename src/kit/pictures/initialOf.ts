const colours = ['#00AA55', '#009FD4', '#B381B3', '#939393', '#E3BC00', '#D47500', '#DC2A2A'];

/** The first letter of a name, and the colour that it always has. */
export function initialOf(name?: string | null) {
  const letter = (name ?? '').trim().charAt(0).toUpperCase();
  return { letter, style: { backgroundColor: colours[letter ? letter.charCodeAt(0) % colours.length : 0] } };
}
