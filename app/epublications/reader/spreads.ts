/** The pages that are shown together, counted from 1. Two are 2–3, 4–5 and so on; the first and the last stand alone. */
export const spreadsOf = (pageCount: number, showsTwo: boolean) => {
  const spreads: number[][] = [];
  for (let page = 1; page <= pageCount; page += 1) {
    if (showsTwo && page % 2 === 1 && page > 1 && page < pageCount) spreads.at(-1)?.push(page);
    else spreads.push([page]);
  }
  return spreads;
};

export const nearestPage = (page: number, pageCount: number) => Math.min(pageCount, Math.max(1, Math.round(page) || 1));
