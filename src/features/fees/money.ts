/** "1,234.50". By `toFixed`, which rounds the number as it is held: `Intl` makes 1.01 of 1.005. */
export function separateThousands(amount: number | null | undefined): string {
  const [whole, cents] = exactly(Number(amount ?? 0)).split('.');
  return `${whole.replace(/\B(?=(\d{3})+$)/g, ',')}.${cents}`;
}

const exactly = (amount: number) => (Math.abs(amount) < 0.005 ? 0 : amount).toFixed(2);

export const money = (amount: number | undefined): string => `$${separateThousands(amount)}`;
