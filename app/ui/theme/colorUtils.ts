/** "#fff" or "#ffffff" with an opacity. A text of another length gives black. */
export function hexToRGBA(color: string, alpha: number): string {
  const digits =
    color.length === 4 ? color.slice(1).replace(/./g, '$&$&') : color.length === 7 ? color.slice(1) : '000000';
  const parts = [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16));
  return `rgba(${[...parts, alpha].join(',')})`;
}
