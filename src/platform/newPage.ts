/** A phone gives a new page the focus by itself. */
export function presentPage(): void {}
