/** The reader would fetch its program from a public host; ours lies beside the app. */
export async function prepareReader() {
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides: { locateFile: (file: string) => `/${file}` } });
}
