/** A list's answer. Pages count from 1; without a limit everything is on the first. */
export function paged<Item>(items: Item[], { page, limit }: { page: number; limit: number }) {
  const start = Math.max(page - 1, 0) * limit;
  return {
    success: true,
    results: limit ? items.slice(start, start + limit) : items,
    meta: { total: items.length, page, limit },
  };
}
