/** Where an address leads after its redirects. Phones ask no site without encryption, and most have it by now. */
export async function expandUrl(address: string): Promise<string> {
  const reply = await fetch(address.replace(/^http:/i, 'https:')).catch(() => undefined);
  return reply?.ok ? reply.url : address;
}
